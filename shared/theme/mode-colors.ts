import type { ColorMode } from '@/shared/theme/palettes';
import { SPACE } from '@/shared/theme/tokens';

const DARK = {
  /** How far a release has come on its way to the platforms. */
  progress: {
    draft: '#94a3b8',
    waiting: '#f59e0b',
    inReview: '#3b82f6',
    approved: '#10b981',
    refused: '#ef4444',
    prepared: '#c084fc',
    delivered: '#818cf8',
    published: '#059669',
    withdrawn: '#9ca3af',
    changed: '#06b6d4',
    changedAndApproved: '#00c996',
  },
  /** What a check has found, by how much it matters. */
  notes: {
    error: { fill: 'rgba(248, 113, 113, 0.09)', text: '#FECACA', icon: '#F87171' },
    warn: { fill: 'rgba(240, 160, 72, 0.09)', text: '#F6D6B4', icon: '#F0A048' },
    hint: { fill: 'rgba(56, 189, 248, 0.08)', text: '#C4D6E6', icon: '#7DD3FC' },
  },
  blockingText: '#FCA5A5',
  /** What a notification is about. */
  news: {
    danger: '#FF5252',
    info: '#7986CB',
    warning: '#F5A524',
    money: '#22C55E',
    neutral: '#8B95A5',
  },
  verifiedMark: 'rgb(96, 165, 250)',
  sheetShadow: '0px 16px 48px rgba(0, 0, 0, 0.4)',
};

export type ModeColors = typeof DARK;

/** The colours beside the palette's roles: each has a meaning of its own, whatever the accent. */
export const MODE_COLORS: Record<ColorMode, ModeColors> = {
  dark: DARK,
  light: {
    progress: {
      draft: '#475569',
      waiting: '#b45309',
      inReview: '#1d4ed8',
      approved: '#047857',
      refused: '#b91c1c',
      prepared: '#7e22ce',
      delivered: '#4338ca',
      published: '#047857',
      withdrawn: '#4b5563',
      changed: '#0e7490',
      changedAndApproved: '#047857',
    },
    notes: {
      error: { fill: 'rgba(220, 38, 38, 0.08)', text: '#991B1B', icon: '#DC2626' },
      warn: { fill: 'rgba(217, 119, 6, 0.09)', text: '#92400E', icon: '#D97706' },
      hint: { fill: 'rgba(2, 132, 199, 0.08)', text: '#075985', icon: '#0284C7' },
    },
    blockingText: '#B91C1C',
    news: {
      danger: 'rgb(220, 38, 38)',
      info: '#5C6BC0',
      warning: '#B45309',
      money: '#15803D',
      neutral: '#6B7280',
    },
    verifiedMark: 'rgb(37, 99, 235)',
    sheetShadow: '0px 12px 32px rgba(26, 25, 23, 0.08), 0px 2px 6px rgba(26, 25, 23, 0.05)',
  },
};

/** A picture over the whole screen lies on black in either mode. */
export const VIEWER_COLORS = {
  canvas: '#000000',
  control: 'rgba(255, 255, 255, 0.14)',
  icon: '#ffffff',
};

/** What takes a picked file away lies on pictures of any colour. */
export const REMOVE_BADGE_COLORS = { fill: 'rgba(0, 0, 0, 0.6)', icon: '#ffffff' };

/** Full where the signs over a story begin: they can be read over a white picture, however high their block. */
const STORY_SIGN_SHADE = `transparent, rgba(0, 0, 0, 0.5) ${SPACE.xxxl}px`;

/** Stories are shown on black, whatever the mode. */
export const STORY_COLORS = {
  ground: '#000000',
  fill: '#FFFFFF',
  track: 'rgba(255, 255, 255, 0.32)',
  /** Behind what is written over the top and the bottom of a picture. */
  topShade: `linear-gradient(to top, ${STORY_SIGN_SHADE}), linear-gradient(to top, transparent, rgba(0, 0, 0, 0.6))`,
  bottomShade: `linear-gradient(to bottom, ${STORY_SIGN_SHADE}), linear-gradient(to bottom, transparent, rgba(0, 0, 0, 0.72) 45%, rgba(0, 0, 0, 0.88))`,
};
