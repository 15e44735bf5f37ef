/*
 * Puts a count, passed as ready text, after a glyph; without children the glyph stands alone.
 */
import { PreviewGlyph, type PreviewGlyphName } from '../../placement-icons'

interface Properties {
  readonly glyph: PreviewGlyphName
  readonly children?: string
}

export function IconCount({ glyph, children }: Properties) {
  return (
    <span className="wvq-count">
      <PreviewGlyph name={glyph} />
      {children}
    </span>
  )
}
