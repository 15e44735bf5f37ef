import { type CSSProperties, Fragment, useMemo, useRef, useState } from 'react'
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { type FontPreview, FontRequestList } from 'renderer/chat'
import {
  fontAvailabilityNote,
  inTierOrder,
  logoForScheme,
  pairingsOf,
  type StyleSelection,
  schemeColors,
  schemeVariables,
} from '../document'
import { pairingGapEdit } from '../edits'
import type { FontAction } from '../panel/fontsService'
import type { MeasureText } from './fit/displayFit'
import { textMeasurer } from './fit/textMeasurer'
import { useSheetUnit } from './fit/useSheetUnit'
import { ImageryBlock } from './imagery/ImageryBlock'
import { ctaPlacements } from './pairings/ctaPlacements'
import { type GapPreview, PairingBlock } from './pairings/PairingBlock'
import { Palette } from './palette/Palette'
import { Placeholder } from './sheet/Placeholder'
import { type Sheet, SheetContext } from './sheet/SheetContext'
import { usePlacedLabels } from './sheet/usePlacedLabels'
import { unitCalc } from './texts/detailCss'
import { PendingRow } from './texts/TextRows'
import './sheet/sheet.css'

interface StyleCanvasProps {
  readonly kitId: string
  /** Nothing while it loads. */
  readonly canvas: StyleDocument | null
  readonly extracting: boolean
  readonly scheme: string
  /** Sizes are shown as ratios. */
  readonly relations: boolean
  readonly selection: StyleSelection | null
  readonly onSelect: (selection: StyleSelection | null) => void
  /** The sheet may scroll to what is being changed. */
  readonly follow?: boolean
  readonly onFontAction?: FontAction
  readonly fontPreview?: FontPreview
  /** Missing for a style that can only be looked at. */
  readonly onEdit?: (edit: StyleEdit) => void
  readonly measure?: MeasureText
}

const pendingRoles = ['eyebrow', 'display', 'heading', 'body', 'quote']
const quietMark = '#767e61'

/** The specimen sheet of a style: everything that it holds, drawn as it looks, to be selected where it stands. */
export function StyleCanvas({
  kitId,
  canvas,
  extracting,
  scheme,
  relations,
  selection,
  onSelect,
  follow = false,
  onFontAction,
  fontPreview,
  onEdit,
  measure = textMeasurer,
}: StyleCanvasProps) {
  const frame = useRef<HTMLDivElement>(null)
  const { unit, scale, columnWidth, column } = useSheetUnit(canvas, kitId, scheme, measure)
  const [gap, setGap] = useState<GapPreview | null>(null)
  const pairings = useMemo(() => inTierOrder(pairingsOf(canvas)), [canvas])
  const hasFonts = !!canvas?.fonts.length
  const placements = useMemo(
    () => (canvas && hasFonts ? ctaPlacements(canvas, scheme) : new Map()),
    [canvas, hasFonts, scheme],
  )
  usePlacedLabels(frame, [canvas, scheme, extracting, relations, kitId, gap, unit])

  const logo = canvas ? logoForScheme(canvas, scheme) : undefined
  const sheet: Sheet = {
    styleId: kitId,
    extracting,
    relations,
    editable: !!onEdit,
    selection,
    onSelect,
    unit,
    columnUnits: columnWidth ? columnWidth / unit : Number.POSITIVE_INFINITY,
    logoFile: logo?.file,
    follow,
  }
  return (
    <SheetContext value={sheet}>
      <div className="sc-frame" ref={frame}>
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: Escape does the same */}
        <section
          className="sc"
          aria-label={`Style canvas, ${scheme} scheme`}
          style={sheetVariables(canvas, scheme, unit)}
          onClick={() => onSelect(null)}
        >
          {canvas && !extracting && canvas.missingFonts.length > 0 && (
            <div className="sc-notice-row">
              {/* biome-ignore lint/a11y/useKeyWithClickEvents: only keeps presses from the sheet */}
              <div
                className="sc-notice"
                role="note"
                aria-label={fontAvailabilityNote(canvas)}
                onClick={(event) => event.stopPropagation()}
              >
                <FontRequestList
                  variant="bar"
                  fonts={canvas.missingFonts}
                  onAction={onFontAction}
                  preview={fontPreview}
                />
              </div>
            </div>
          )}
          <div className="sc-col" ref={column}>
            {scale < 1 && (
              <p
                className="sc-missing sc-shown-at"
                title="The whole style is drawn smaller, so its largest headline fits the canvas. Every relation is kept."
              >
                Shown at {Math.round(scale * 100)}%
              </p>
            )}
            {!logo && <Placeholder part="logo" ratio={1.6} />}
            {canvas && hasFonts ? (
              pairings.map((pairing) => (
                <PairingBlock
                  key={pairing.id}
                  document={canvas}
                  scheme={scheme}
                  pairing={pairing}
                  placements={placements}
                  preview={gap}
                  onPreview={setGap}
                  onGap={onEdit && ((changed, index, value) => onEdit(pairingGapEdit(changed, index, value)))}
                />
              ))
            ) : (
              <div className="sc-pair is-pending">
                {pendingRoles.map((role, index) => (
                  <Fragment key={role}>
                    {index > 0 && <div className="sc-gap" style={{ height: unitCalc(0.7) }} aria-hidden="true" />}
                    <PendingRow role={role} />
                  </Fragment>
                ))}
              </div>
            )}
            <ImageryBlock document={canvas} />
          </div>
          <Palette document={canvas} scheme={scheme} />
        </section>
      </div>
    </SheetContext>
  )
}

/** The scheme's colours, those of the marks of what is selected, and the unit of every size. */
function sheetVariables(canvas: StyleDocument | null, scheme: string, unit: number): CSSProperties {
  const unitVariable = { '--u': `${unit}px` }
  if (!canvas) return unitVariable as CSSProperties
  const highlight = canvas.highlights.find(({ color, stops }) => color || stops?.length)
  const accent = canvas.schemes.find(({ id }) => id === scheme)?.colors.accent
  return {
    ...schemeVariables(canvas, scheme),
    '--sc-mark-hover': schemeColors(canvas, scheme).foreground,
    '--sc-mark-selected': highlight?.color ?? highlight?.stops?.[0] ?? accent ?? quietMark,
    ...unitVariable,
  } as CSSProperties
}
