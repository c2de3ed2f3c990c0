/*
 * Turns a list of track parts into the field groups that edit them. The table ties each group to
 * the parts it covers, and its order is the order on screen. The groups receive just the track
 * index and read everything else themselves.
 */
import type { ComponentType } from 'react';

import { TrackArtistsField } from '@/modules/release-editor/components/track-artists-field';
import { TrackAudioField } from '@/modules/release-editor/components/track-audio-field';
import { TrackBasicFields } from '@/modules/release-editor/components/track-basic-fields';
import { TrackClipField } from '@/modules/release-editor/components/track-clip-field';
import { TrackCreditsField } from '@/modules/release-editor/components/track-credits-field';
import { TrackDetailsFields } from '@/modules/release-editor/components/track-details-fields';
import { TrackFlagsField } from '@/modules/release-editor/components/track-flags-field';
import { TrackModeratorTextField } from '@/modules/release-editor/components/track-moderator-text-field';
import type { TrackPart } from '@/modules/release-editor/lib/track-part';

/**
 * A group may cover several parts, because its component edits them together and cannot be shown
 * in pieces.
 */
type FieldGroup = { key: string; parts: TrackPart[]; Fields: ComponentType<{ index: number }> };

const GROUPS: FieldGroup[] = [
  { key: 'audio', parts: ['audio'], Fields: TrackAudioField },
  { key: 'basic', parts: ['name', 'authors'], Fields: TrackBasicFields },
  { key: 'artists', parts: ['artists'], Fields: TrackArtistsField },
  { key: 'details', parts: ['language', 'isrc', 'preview'], Fields: TrackDetailsFields },
  { key: 'flags', parts: ['flags', 'ai'], Fields: TrackFlagsField },
  { key: 'credits', parts: ['credits'], Fields: TrackCreditsField },
  { key: 'clip', parts: ['clip'], Fields: TrackClipField },
  { key: 'moderator-text', parts: ['lyrics'], Fields: TrackModeratorTextField },
];

type TrackFieldsProps = {
  index: number;
  /** Left out: every group. */
  parts?: readonly TrackPart[];
};

/**
 * One matching part brings in the whole group: ['isrc'] also shows the language and preview start.
 * ['name', 'authors'] shows the basic group once, since groups are filtered, not parts. An empty
 * list shows nothing, unlike an omitted one.
 */
export const TrackFields = ({ index, parts }: TrackFieldsProps) =>
  GROUPS.filter((group) => !parts || group.parts.some((part) => parts.includes(part))).map(
    ({ key, Fields }) => <Fields key={key} index={index} />,
  );
