import Svg, { Path } from 'react-native-svg';

interface GlyphProps {
  size: number;
  color: string;
  path: string;
}

/** A filled drawing on the 256-unit grid of the icon collection. */
export function Glyph({ size, color, path }: GlyphProps) {
  return (
    <Svg width={size} height={size} viewBox="8 8 240 240">
      <Path d={path} fill={color} />
    </Svg>
  );
}
