export type Stereo = [left: Float32Array, right: Float32Array];

/**
 * Where the loudspeakers of so many channels stand: left, right, centre; small letters behind, the
 * bass is left out.
 */
const LAYOUTS = ['', 'C', 'LR', 'LRC', 'LRlr', 'LRClr', 'LRC-lr', 'LRC-clr', 'LRC-lrlr'];

/** What comes from both sides, or from behind, has half of its power on each. */
function getShare(speaker: string, side: 'L' | 'R'): number {
  const place = speaker.toUpperCase();
  if (place !== side && place !== 'C') return 0;
  return Math.SQRT1_2 ** (Number(place === 'C') + Number(speaker !== place));
}

function mix(channels: Float32Array[], shares: number[]): Float32Array {
  const mixed = new Float32Array(channels[0]!.length);
  shares.forEach((share, place) => {
    if (share === 0) return;
    const channel = channels[place]!;
    for (let frame = 0; frame < mixed.length; frame += 1) mixed[frame]! += channel[frame]! * share;
  });
  return mixed;
}

/** Yields what brings so many channels to two, neither of them louder than its loudest source. */
export function makeStereoMixer(channelCount: number): (channels: Float32Array[]) => Stereo {
  const layout = LAYOUTS[channelCount];
  if (!layout) throw new Error(`${channelCount} channels`);
  const getShares = (side: 'L' | 'R') => {
    const shares = [...layout].map((speaker) => getShare(speaker, side));
    const total = shares.reduce((sum, share) => sum + share, 0);
    return shares.map((share) => share / total);
  };
  const [leftShares, rightShares] = [getShares('L'), getShares('R')];
  return (channels) => [mix(channels, leftShares), mix(channels, rightShares)];
}
