import type { PaintMap, StyleDocument } from 'renderer/bridge'
import { IkColorRow, IkRow, IkStepper } from 'renderer/inspector-kit'
import { activeSwatches, bodySize, shortNumber } from '../../document'
import { type DetailPick, detailCaption } from './details'
import type { DetailRowsProps } from './TextDetailsInspector'

// What the details of a text role share.

/** The colour that a detail begins with: the scheme's where it states one, so that the detail follows it. */
export function defaultDetailColour(document: StyleDocument, role: 'accent' | 'foreground'): string {
  if (document.schemes.some(({ colors }) => colors[role])) return role
  return activeSwatches(document)[0]?.id ?? role
}

interface PaintRowProps extends DetailRowsProps {
  readonly label: string
  readonly name: string
  readonly paints: PaintMap | null | undefined
  readonly pick: DetailPick
  readonly enabled?: boolean
  readonly onToggle?: (enabled: boolean) => void
}

export function PaintRow({
  canvas,
  scheme,
  busy,
  onPick,
  paints,
  pick,
  label,
  name,
  enabled,
  onToggle,
}: PaintRowProps) {
  const { hex, caption } = detailCaption(canvas, paints, scheme)
  return (
    <IkColorRow
      label={label}
      name={name}
      hex={hex}
      caption={caption}
      placeholder={pick.part === 'link' || pick.part === 'list' ? 'Text color' : 'None'}
      enabled={enabled}
      disabled={busy}
      // A surface's line has an eye, with which its fill lines up.
      eyeGap={pick.part === 'fill'}
      onToggle={onToggle}
      onOpen={() => onPick(pick)}
    />
  )
}

interface PixelRowProps {
  readonly canvas: StyleDocument
  readonly label: string
  readonly name: string
  /** Times the body text, as the style keeps it. */
  readonly value: number | null
  readonly start?: number
  readonly step: number
  /** Pixels. */
  readonly min: number
  /** Times the body text. */
  readonly max: number
  readonly onCommit: (value: number) => void
}

/** A length that people know in pixels and that the style keeps relative to its body text. */
export function PixelRow({ canvas, label, name, value, start, step, min, max, onCommit }: PixelRowProps) {
  const body = bodySize(canvas)
  return (
    <IkRow label={label}>
      <IkStepper
        label={name}
        value={value === null ? null : Number(shortNumber(value * body))}
        start={start}
        step={step}
        min={min}
        max={max * body}
        unit="px"
        onCommit={(pixels) => onCommit(pixels / body)}
      />
    </IkRow>
  )
}
