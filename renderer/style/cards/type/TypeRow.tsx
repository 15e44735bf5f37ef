/*
 * Shows one text style of the scale as a sample in its own font and size, with its name, its font
 * and a button to edit it. Where relations are available, a ratio and a bar stand before the
 * sample. Dragging the ratio changes only a preview held here, which sizes the sample and the bar
 * at once, and the edit goes out through `onEdit` on commit.
 */
import type { CSSProperties } from 'react'
import type { TextStyle } from 'renderer/bridge'
import { IkIcon, IkIconButton, usePreviewValue } from 'renderer/inspector-kit'
import { sampleTexts } from '../../canvas/texts/sampleTexts'
import { fontDescription, roleColorForScheme, textStyleCss, textStyleLabel } from '../../document'
import { useRelations } from '../../panel/relations'
import type { CardInputs } from '../CardInputs'
import { ScrubTag } from '../logos/ScrubTag'

interface TypeRowProps extends Pick<CardInputs, 'kitId' | 'scheme' | 'busy' | 'onEdit'> {
  /** A text style with a ratio. */
  readonly style: TextStyle
  /** The style has typefaces at all. */
  readonly typefaces: boolean
  /** The largest ratio of the scale. */
  readonly largest: number
  /**
   * Receives the id of the text style as the role.
   */
  readonly onEditStyle: (role: string) => void
}

/** One step of the type scale, with its ratio to be dragged. */
export function TypeRow({ kitId, scheme, style, typefaces, largest, busy, onEdit, onEditStyle }: TypeRowProps) {
  const { id } = style
  const relations = useRelations()
  // A drag sets the previewed ratio and a cancel sets it to null, which gives the row the ratio of
  // the style again. A style without a ratio counts as 1.
  const [ratio, setRatio] = usePreviewValue(style.ratio ?? 1, busy)
  const label = textStyleLabel(style)
  // The size comes after the spread so that the previewed ratio wins: 1.6 with `--u` at 15px gives
  // 24px.
  const css = {
    ...textStyleCss(roleColorForScheme(style, scheme), kitId),
    fontSize: `calc(var(--u) * ${ratio})`,
  } as CSSProperties
  // Body text has a fixed 1× because the other ratios are relative to it. The bar is a share of
  // the largest ratio: 2 beside a largest of 4 fills 50%. A ratio dragged above the largest is
  // measured against itself, so its bar stays at 100%.
  return (
    <div className="style-type-row">
      {relations && (
        <div className="style-type-ratio">
          {id === 'body' ? (
            <span className="style-tag style-tag--inline">1×</span>
          ) : (
            <ScrubTag
              className="style-tag--inline"
              label=""
              ariaLabel={`${label} ratio`}
              value={ratio}
              pxPerUnit={() => 40}
              axis="x"
              step={0.05}
              min={0.3}
              max={8}
              disabled={busy}
              onPreview={setRatio}
              onCancel={() => setRatio(null)}
              onCommit={(next) => onEdit({ op: 'textStyle', role: id, ratio: next })}
            />
          )}
          <span
            className="style-type-bar"
            style={{ width: `${Math.min(100, (ratio / Math.max(largest, ratio)) * 100)}%` }}
          />
        </div>
      )}
      <p className="style-type-sample" style={css}>
        {sampleTexts[id] ?? sampleTexts.heading}
      </p>
      <div className="style-type-meta">
        <b>
          {label}
          {id === 'body' && ' · base'}
        </b>
        <span>{fontDescription(style, typefaces)}</span>
      </div>
      <span className="ik">
        <IkIconButton label={`Edit ${label}`} onClick={() => onEditStyle(id)}>
          <IkIcon name="Edit" />
        </IkIconButton>
      </span>
    </div>
  )
}
