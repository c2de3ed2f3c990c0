import type { Context } from 'hono';

type ByteSource = {
  type: string;
  size: number;
  /** The bytes from `start` up to `end`. */
  read: (start: number, end: number) => ArrayBuffer | ReadableStream<Uint8Array>;
};

/** The first byte asked for, and the one after the last; null when the file has no such bytes. */
function readRange(header: string | undefined, size: number): [number, number] | null {
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!first && !last) return [0, size];
  const start = first ? Number(first) : Math.max(size - Number(last), 0);
  const end = first && last ? Math.min(Number(last) + 1, size) : size;
  return start < end ? [start, end] : null;
}

/** Answers with a file, or with the part of it that a player asks for. */
export function sendRange(context: Context, { type, size, read }: ByteSource): Response {
  const requested = context.req.header('range');
  const range = readRange(requested, size);
  if (!range) return context.body(null, 416, { 'Content-Range': `bytes */${size}` });
  const [start, end] = range;
  return context.body(read(start, end), requested ? 206 : 200, {
    'Accept-Ranges': 'bytes',
    'Content-Type': type,
    'Content-Length': String(end - start),
    ...(requested && { 'Content-Range': `bytes ${start}-${end - 1}/${size}` }),
  });
}
