export { readFrames } from '@/platform/frame-reader';
