const REFLECTED_POLYNOMIAL = 0xedb88320;

export const CRC_TABLE = Int32Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? REFLECTED_POLYNOMIAL ^ (value >>> 1) : value >>> 1;
  return value;
});

/** The checksum of the ZIP format. `node:zlib` has one only from Node 20.15. */
export function crc32(bytes: Uint8Array): number {
  let crc = -1;
  for (let at = 0; at < bytes.length; at++) crc = (CRC_TABLE[(crc ^ (bytes[at] ?? 0)) & 0xff] ?? 0) ^ (crc >>> 8);
  return ~crc >>> 0;
}
