/*
 * Builds a PNG file in memory: asks a callback for each pixel, lays the rows out as RGBA bytes,
 * compresses them and wraps them in the format's chunks.
 */
import { crc32, deflateSync } from 'node:zlib';

/** Red, green, blue and alpha from 0 to 255. */
export type Pixel = [red: number, green: number, blue: number, alpha: number];

/**
 * The 8 extra bytes are the length in front and the checksum behind. The length counts the data
 * alone, while the checksum covers the type as well.
 */
function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const result = Buffer.alloc(body.length + 8);
  result.writeUInt32BE(data.length, 0);
  body.copy(result, 4);
  result.writeUInt32BE(crc32(body), body.length + 4);
  return result;
}

/** A PNG file whose every pixel comes from `paint`. */
export function drawPng(
  width: number,
  height: number,
  paint: (x: number, y: number) => Pixel,
): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 6, 0, 0, 0], 8);

  // Each row begins with its filter: none.
  const rowLength = 1 + width * 4;
  const rows = Buffer.alloc(height * rowLength);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      // A buffer keeps only the low 8 bits, so 256 would turn into 0: paint has to stay within 0
      // to 255.
      rows.set(paint(x, y).map(Math.round), y * rowLength + 1 + x * 4);
    }
  }

  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
