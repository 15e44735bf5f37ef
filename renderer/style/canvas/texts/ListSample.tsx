/*
 * Draws the sample list of a text role, with its own marker, colours and spacing where the role
 * sets them and defaults where it doesn't. The markers are hidden from assistive technology, which
 * gets list roles on the spans instead.
 */
import type { TextDetails } from 'renderer/bridge'
import { paintCss, unitCalc } from './detailCss'
import { listSample } from './sampleTexts'
import { listMarker } from './writing'

const defaults = { indent: 1.2, gap: 0.4 }

interface ListSampleProps {
  readonly list: NonNullable<TextDetails['list']>
  readonly scheme: string
}

export function ListSample({ list, scheme }: ListSampleProps) {
  // The same length pads the item and widens its marker, so both must change together. An indent
  // of 0 is kept; only a missing one becomes 1.2.
  const indent = unitCalc(list.indent ?? defaults.indent)
  const marker = { width: indent, color: paintCss(list.color, scheme), fontWeight: list.weight ?? undefined }
  return (
    // Spans, since the list stands inside a paragraph.
    // biome-ignore-start lint/a11y/useSemanticElements: see above
    <span className="sc-list" role="list" style={{ rowGap: unitCalc(list.gap ?? defaults.gap) }}>
      {listSample.map((text, index) => (
        <span key={text} className="sc-list-item" role="listitem" style={{ paddingLeft: indent }}>
          <span className="sc-list-marker" aria-hidden="true" style={marker}>
            {listMarker(list.marker, index)}
          </span>
          <span className="sc-list-text">{text}</span>
        </span>
      ))}
    </span>
    // biome-ignore-end lint/a11y/useSemanticElements: see above
  )
}
