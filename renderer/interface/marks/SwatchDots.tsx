/*
 * Draws up to four colours as dots that are hidden from screen readers.
 */
import './marks.css'

/** A style's first colours, or an empty dot. */
export function SwatchDots({ swatches }: { readonly swatches?: readonly string[] | null }) {
  // Null, undefined and an empty list all end as an empty array, which draws one uncoloured dot.
  const shown = swatches?.slice(0, 4) ?? []
  return (
    <span className={`brand-dots${shown.length === 0 ? ' is-empty' : ''}`} aria-hidden="true">
      {shown.length === 0 ? <i /> : shown.map((color, index) => <i key={index} style={{ background: color }} />)}
    </span>
  )
}
