export type Stereo = [left: Float32Array, right: Float32Array];

/** Where the loudspeakers of so many channels stand: left, right, in the middle; the bass is left out. */
const LAYOUTS = ['', 'M', 'LR', 'LRM', 'LRLR', 'LRMLR', 'LRM-LR', 'LRM-MLR', 'LRM-LRLR'];

/** How much of each channel goes to one side. */
function getShares(channelCount: number, side: 'L' | 'R'): number[] {
  const layout = LAYOUTS[channelCount];
  if (!layout) throw new Error(`${channelCount} channels`);
  const shares = [...layout].map((place) => (place === side || place === 'M' ? 1 : 0));
  const total = shares.reduce<number>((sum, share) => sum + share, 0);
  return shares.map((share) => share / total);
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
  const leftShares = getShares(channelCount, 'L');
  const rightShares = getShares(channelCount, 'R');
  return (channels) => [mix(channels, leftShares), mix(channels, rightShares)];
}
