/** The folder with `main.js` and `ui/`, for tests and benchmarks alike. Throws the build's error if it failed. */
export function buildDir(): string {
  const { QUA_BUILD_DIR, QUA_BUILD_ERROR } = process.env;
  if (!QUA_BUILD_DIR) throw new Error(QUA_BUILD_ERROR ?? 'Only end-to-end tests and benchmarks are given a build.');
  return QUA_BUILD_DIR;
}
