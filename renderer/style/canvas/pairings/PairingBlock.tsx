/*
 * Draws one pairing: its name as a button, its elements in order and a scrubber in each space
 * between two of them. The pairing's own scheme and colours are first worked into a changed
 * document, which the rows then draw from, while the choice of elements and the notes go by the
 * document as given. Previews of a space travel up to the parent and return as a prop, so the
 * block holds no state. A committed space goes to the parent as pairing, index and value.
 */
import { classNames } from 'basics/react'
import { type CSSProperties, Fragment, type ReactNode } from 'react'
import type { Pairing, PairingItem, StyleDocument } from 'renderer/bridge'
import { itemLabel, pairingName } from '../../document'
import { CtaRow } from '../cta/CtaRow'
import { LogoRow } from '../logo/LogoRow'
import { type Drawing, useSheet, useTarget } from '../sheet/SheetContext'
import { unitCalc } from '../texts/detailCss'
import { ListRow, RoleRow } from '../texts/TextRows'
import { type CtaPlacements, ctaNote, type DrawnItem, drawnItems } from './ctaPlacements'
import { GapScrubber } from './GapScrubber'
import { pairingBand } from './pairingBand'

export interface GapPreview {
  readonly pairing: string
  /** Of the element above the space. */
  readonly index: number
  /**
   * Times the body text, as in the stored gaps.
   */
  readonly value: number
}

interface PairingBlockProps {
  readonly document: StyleDocument
  readonly scheme: string
  readonly pairing: Pairing
  readonly placements: CtaPlacements
  readonly preview: GapPreview | null
  readonly onPreview: (preview: GapPreview | null) => void
  /** Without it the spaces stay as they are. */
  readonly onGap?: (pairing: Pairing, index: number, value: number) => void
}

/** Elements that stand together, with the spaces between them. */
export function PairingBlock({
  document,
  scheme: shownScheme,
  pairing,
  placements,
  preview,
  onPreview,
  onGap,
}: PairingBlockProps) {
  const { unit } = useSheet()
  const { id, tier, align, gaps } = pairing
  // The selection state is split off so that the rest can be spread onto the name button; the
  // group around it takes only the click.
  const { isSelected, ...activation } = useTarget({ kind: 'pairing', id })
  const { canvas, scheme, variables } = pairingBand(document, pairing, shownScheme)
  // Rows get the band's document and scheme, not those of the sheet, or the pairing's own colours
  // would not reach them.
  const drawing = { document: canvas, scheme }
  const items = drawnItems(document, pairing, placements)
  const name = pairingName(pairing)
  const classes = classNames(
    'sc-pair',
    isSelected && 'is-selected',
    align === 'center' && 'is-center',
    variables && 'is-band',
  )

  // Spaces are counted by the upper element's place in the pairing, not among the drawn ones. If
  // the second of three items is not drawn, the first and third stand next to each other with
  // gaps[0] between them, and gaps[1] goes unused.
  const gapBetween = ({ ref, at }: DrawnItem, below: DrawnItem) => {
    // A preview replaces the stored space only in the pairing and at the index it names. A space
    // that was never set is 0.
    const value = preview?.pairing === id && preview.index === at ? preview.value : (gaps[at] ?? 0)
    return (
      <GapScrubber
        value={value}
        above={itemLabel(ref)}
        below={itemLabel(below.ref)}
        unit={unit}
        onPreview={(next) => onPreview(next === null ? null : { pairing: id, index: at, value: next })}
        onCommit={onGap && ((next) => onGap(pairing, at, next))}
      />
    )
  }
  // Shown only when no element is left to draw, for instance when an earlier pairing has the same
  // button already.
  const note = ctaNote(placements, pairing)
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button with its name does the same by keyboard
    // biome-ignore lint/a11y/useSemanticElements: no form
    <div
      className={classes}
      data-tier={tier}
      data-pairing={id}
      role="group"
      aria-label={`${name} pairing`}
      style={(variables ?? undefined) as CSSProperties | undefined}
      onClick={activation.onClick}
    >
      <button
        type="button"
        className="sc-pair-name"
        aria-label={`Edit pairing ${name}`}
        aria-pressed={isSelected}
        {...activation}
      >
        {name}
      </button>
      {items.length ? (
        <Surface surface={pairing.surface}>
          {items.map((item, index) => {
            // Undefined after the last element, which therefore has no scrubber below it.
            const below = items[index + 1]
            return (
              <Fragment key={item.at}>
                <PairingElement item={item.ref} drawing={drawing} beside={items.map(({ ref }) => ref)} />
                {below && gapBetween(item, below)}
              </Fragment>
            )
          })}
        </Surface>
      ) : (
        <p className="sc-missing">{note ? `CTA ${note}.` : 'No elements in this pairing.'}</p>
      )}
    </div>
  )
}

interface PairingElementProps {
  readonly item: PairingItem
  readonly drawing: Drawing
  /**
   * All drawn items of the pairing, the element itself included.
   */
  readonly beside: readonly PairingItem[]
}

function PairingElement({ item, drawing, beside }: PairingElementProps) {
  // The items are told apart by the key they carry; what is neither logo, CTA nor list is a role.
  if ('logo' in item) return <LogoRow drawing={drawing} />
  if ('cta' in item) return <CtaRow shown={item.cta} drawing={drawing} />
  if ('list' in item) return <ListRow role={item.list} drawing={drawing} />
  // Tells the row that the list of this very role has a row of its own in the pairing.
  const hasList = beside.some((other) => 'list' in other && other.list === item.role)
  return <RoleRow role={item.role} drawing={drawing} listElsewhere={hasList} />
}

function Surface({ surface, children }: { readonly surface: Pairing['surface']; readonly children: ReactNode }) {
  // Without a surface the elements stay direct children of the group, with no box around them.
  if (!surface) return children
  const { color, ink, radius, padding, border } = surface
  // The border is an inset shadow, so it takes no room from the padding, and it stays at least one
  // pixel wide when the sheet is small. Values left undefined are not set at all.
  const style: Readonly<Record<string, string | undefined>> = {
    background: color ?? undefined,
    color: ink ?? undefined,
    '--sc-mark-hover': ink ?? undefined,
    borderRadius: unitCalc(radius),
    padding: unitCalc(padding),
    boxShadow: border?.color ? `inset 0 0 0 max(1px, ${unitCalc(border.width)}) ${border.color}` : undefined,
  }
  return (
    <div className="sc-surface" style={style}>
      {children}
    </div>
  )
}
