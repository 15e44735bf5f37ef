/*
 * Finds the best available picture for a list row by falling back step by step. A design whose
 * tabs can be split gets a mosaic; otherwise the thumbnail is tried, then the logo, then up to
 * four colours, and last an empty box. A missing address and a failed load both lead on to the
 * next step. The video mark is laid only over the single picture, not over a mosaic.
 */
import type { DesignSummary } from 'renderer/bridge'
import { designTypeOf, mosaicLayout } from 'renderer/rules'
import { KitLogo, type Logo } from './KitLogo'
import { Picture } from './Picture'
import { RecentMosaic } from './RecentMosaic'
import './design-thumb.css'

interface Properties {
  readonly design: DesignSummary
  /** Of the style that the design's conversation is about. */
  readonly swatches?: readonly string[] | null
  readonly logo: Logo | null
}

/** A design's picture in a row of a list; a style's conversation shows the style. */
export function DesignThumb({ design, swatches, logo }: Properties) {
  // A style's conversation skips the mosaic even if a layout could be made for it.
  const split = design.kind === 'brand' ? null : mosaicLayout(design)
  if (split)
    return <RecentMosaic split={split} className="list-element-thumb-frame recent-mosaic" layoutClass="recent-mosaic" />
  return (
    <span className="list-element-thumb-frame">
      <Picture src={design.thumbnail} className="list-element-thumb">
        <KitLogo
          logo={logo}
          className="list-element-thumb list-element-logo"
          fallback={<Swatches colors={swatches?.slice(0, 4) ?? []} />}
        />
      </Picture>
      {designTypeOf(design) === 'video' && <PlayMark />}
    </span>
  )
}

function Swatches({ colors }: { readonly colors: readonly string[] }) {
  // The empty box carries the thumbnail's class, as a picture would.
  if (colors.length === 0) return <span className="list-element-thumb" />
  return (
    <span className="list-element-thumb list-element-swatches">
      {colors.map((color, index) => (
        <i key={index} style={{ background: color }} />
      ))}
    </span>
  )
}

const PlayMark = () => (
  <span className="list-element-play" role="img" aria-label="Video">
    <svg width="8" height="8" viewBox="0 0 8 8" aria-hidden="true">
      <path d="M1.5.8v6.4L7 4z" fill="currentColor" />
    </svg>
  </span>
)
