import Svg, { Path } from 'react-native-svg';

type GlyphProps = {
  size: number;
  color: string;
  path: string;
  viewBox?: string;
}

/**
 * A drawing filled in one colour. The collection's drawings come on a 256-unit
 * grid with a wide margin; the view box trims it, so that they look as large as
 * the line icons beside them.
 */
export function Glyph({ size, color, path, viewBox = '8 8 240 240' }: GlyphProps) {
  return (
    <Svg width={size} height={size} viewBox={viewBox}>
      <Path d={path} fill={color} />
    </Svg>
  );
}
