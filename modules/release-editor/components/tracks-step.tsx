export function TracksStep() {
  return null;
}
