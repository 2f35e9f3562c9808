/** Disjoint sets of keys. A key that was never joined is its own root. */
export class UnionFind<Key = string> {
  private readonly parent = new Map<Key, Key>();

  /** Loops rather than recurses: legs that share one id form a chain as long as their number. */
  find(key: Key): Key {
    let root = key;
    for (let next = this.parent.get(root); next !== undefined; next = this.parent.get(root)) root = next;
    for (let node = key; node !== root; ) {
      const next = this.parent.get(node) ?? root;
      if (next !== root) this.parent.set(node, root);
      node = next;
    }
    return root;
  }

  /** The set of `a` keeps its root. */
  union(a: Key, b: Key): void {
    const rootA = this.find(a);
    const rootB = this.find(b);
    if (rootA !== rootB) this.parent.set(rootB, rootA);
  }
}
