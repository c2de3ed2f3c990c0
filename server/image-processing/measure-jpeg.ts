/** Markers of the segment that holds the size, whatever the way of encoding. */
const FRAME_MARKERS = [
  0xc0, 0xc1, 0xc2, 0xc3, 0xc5, 0xc6, 0xc7, 0xc9, 0xca, 0xcb, 0xcd, 0xce, 0xcf,
];

/** The width and height of a JPEG picture, or null for anything else. */
export function measureJpeg(bytes: ArrayBuffer): { width: number; height: number } | null {
  const view = new DataView(bytes);
  let at = 2;
  while (at + 9 <= view.byteLength && view.getUint8(at) === 0xff) {
    if (FRAME_MARKERS.includes(view.getUint8(at + 1))) {
      return { height: view.getUint16(at + 5), width: view.getUint16(at + 7) };
    }
    at += 2 + view.getUint16(at + 2);
  }
  return null;
}
