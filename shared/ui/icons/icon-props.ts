import type { ComponentType } from 'react';

/** What every icon view takes, whichever set its drawing comes from. */
export type IconProps = {
  size: number;
  color: string;
  /** In units of the 18-unit icon grid; most icons have a fixed weight and ignore it. */
  strokeWidth?: number;
}

export type IconView = ComponentType<IconProps>;
