/*
 * Sets out the asset card in each state worth looking at, as named elements under one part. The
 * states share one library entry and its two labelled variants, and most pass through one helper
 * that puts a card in a fixed width. The last two show the section skeleton instead, once for an
 * empty result and once for a failed one.
 */
import type { AssetColor, ResultAsset } from 'editor-kit/module'
import { Card } from 'editor-kit/ui/design-system'
import { EditorConfigContext } from 'editor-kit/ui/frame'
import type { ReactNode } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { AssetLibrarySectionSkeleton } from '../content/AssetLibraryStates'
import { AssetMediaPlayer } from '../media/AssetMediaPlayer'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { AssetLibraryCard, type AssetLibraryCardProps } from './AssetLibraryCard'
import { AssetLoadingSpinner } from './AssetResultContainer'

/**
 * Without cardLabel no name is drawn, so states built on this entry show the background alone. The
 * order of preferences counts: the hills have a thumbUri and become an image, while the flag has
 * none and falls through to its vectorPath, drawn in a viewBox of 0 0 24 16.
 */
const entry: LibraryEntry = {
  id: 'specimens',
  sourceIds: [],
  getSources: () => [],
  showGroupOverview: false,
  previewLength: 3,
  gridColumns: 3,
  gridItemHeight: 'square',
  previewBackgroundType: 'contain',
  gridBackgroundType: 'cover',
  cardBackgroundPreferences: [
    { path: 'meta.thumbUri', type: 'image' },
    { path: 'meta.vectorPath', type: 'svgVectorPath' },
  ],
  cardLabelPosition: () => 'inside',
  cardLabelTruncateLines: () => 'multi',
}
const labelled: LibraryEntry = { ...entry, cardLabel: ({ label }) => label }
/**
 * Spreads the labelled entry, since a position alone would show nothing without cardLabel.
 */
const below: LibraryEntry = { ...labelled, cardLabelPosition: () => 'below' }

/**
 * The encoding is needed because a bare # in the colours would begin a URL fragment and cut the
 * drawing short.
 */
const hills = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 40"><path fill="#ffd7a8" d="M0 0h60v40H0z"/><path fill="#3c6e8f" d="M0 26q15-14 30 0t30-4v18H0z"/></svg>',
)}`
const picture: ResultAsset = { id: 'hills', label: 'Hills in the evening light', meta: { thumbUri: hills } }
/**
 * The colorSpace of SpotColor is what makes the card add its indicator image, whose address starts
 * with the baseURL that the state provides through the config context.
 */
const copper: AssetColor = {
  colorSpace: 'SpotColor',
  name: 'Copper',
  representation: { colorSpace: 'sRGB', r: 0.72, g: 0.45, b: 0.2 },
}

/**
 * The props are spread last, so a state can replace the height or the aria-label as well as add
 * children.
 */
const card = (shown: LibraryEntry, asset: ResultAsset, props: Partial<AssetLibraryCardProps> = {}): ReactNode => (
  <div style={{ width: 88 }}>
    <AssetLibraryCard entry={shown} asset={asset} aria-label={asset.label} height={Card.Height.Default} {...props} />
  </div>
)

export default {
  part: 'Asset card',
  states: {
    picture: card(entry, picture),
    active: card(entry, { ...picture, active: true }),
    'label inside': card(labelled, picture),
    'label below': card(below, picture),
    drawing: card(entry, {
      id: 'flag',
      label: 'Flag',
      meta: { vectorPath: 'M0 0H24L16 8L24 16H0Z', width: 24, height: 16 },
    }),
    'spot colour': (
      <EditorConfigContext value={{ ui: { baseURL: 'assets/ui/', stylesheets: { disableShadowDOM: false } } }}>
        {card(
          { ...below, cardStyle: () => ({ background: 'rgb(184 115 51)' }) },
          { id: 'copper', label: 'Copper', payload: { color: copper } },
        )}
      </EditorConfigContext>
    ),
    sound: card(
      labelled,
      { id: 'rain', label: 'Rain', meta: { duration: 65 } },
      {
        children: <AssetMediaPlayer asset={{ id: 'rain', meta: { duration: 65 } }} />,
      },
    ),
    'on its way': (
      <div style={{ position: 'relative' }}>
        {card(entry, picture, { 'aria-busy': true })}
        <AssetLoadingSpinner isLoading />
      </div>
    ),
    'none found': (
      <div style={{ display: 'flex', gap: 4, position: 'relative', width: 260 }}>
        <AssetLibrarySectionSkeleton
          min={3}
          isLoading={false}
          isError={false}
          isEmpty
          cardProps={{ style: { width: 84 } }}
        />
      </div>
    ),
    'no connection': (
      <div style={{ display: 'flex', gap: 4, position: 'relative', width: 260 }}>
        <AssetLibrarySectionSkeleton min={3} isLoading={false} isError isEmpty cardProps={{ style: { width: 84 } }} />
      </div>
    ),
  },
} satisfies Specimens
