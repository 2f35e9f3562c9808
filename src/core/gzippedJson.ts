/**
 * Unpacks and parses as a stream; broken gzip or JSON rejects the promise.
 */
export async function parseGzippedJson(gzipped: Blob): Promise<unknown> {
  return new Response(gzipped.stream().pipeThrough(new DecompressionStream('gzip'))).json();
}
