/*
 * Shows a style by its logo and falls back to a strip of its colours when the logo is missing or
 * fails to load.
 */
import type { StyleSummary } from 'renderer/bridge'
import { KitLogo, logoOf } from './KitLogo'

/** A style on a tile: its logo, else its colours. */
export const StylePicture = ({ kit }: { readonly kit: StyleSummary }) => (
  <KitLogo logo={logoOf(kit)} className="library-tile-logo" fallback={<SwatchStrip swatches={kit.swatches} />} />
)

/**
 * The single colour of the strip when a style has no swatches.
 */
const paper = '#e9e5e3'

const SwatchStrip = ({ swatches }: Pick<StyleSummary, 'swatches'>) => (
  <span className="library-tile-swatches" aria-hidden="true">
    {(swatches?.length ? swatches : [paper]).map((color, index) => (
      <i key={index} style={{ background: color }} />
    ))}
  </span>
)
