/*
 * Lists the fill, stroke and background of a text role, each with a colour row that can be opened
 * or switched on and off. What a row shows is resolved for the current scheme, and its switch
 * becomes an edit through the shared paint helpers. Picking a colour is left to the parent, which
 * is told the part.
 */
import { IkColorRow, IkGroup, IkRow, IkSection, IkStepper } from 'renderer/inspector-kit'
import { type PaintPart, paintSwitch, shownPaint } from './paints'
import type { TextSectionProps } from './TextStyleInspector'

/**
 * The order here is the order of the rows.
 */
const parts: readonly { readonly part: PaintPart; readonly label: string }[] = [
  { part: 'fill', label: 'Fill' },
  { part: 'stroke', label: 'Stroke' },
  { part: 'background', label: 'BG' },
]

interface ColorSectionProps extends TextSectionProps {
  readonly onPick: (part: PaintPart) => void
}

export function ColorSection({ canvas, scheme, busy, textStyle, edit, onPick }: ColorSectionProps) {
  return (
    <IkSection title="Color">
      {parts.map(({ part, label }) => {
        // Beyond the colour, enabled also decides whether the stroke gets its width row; a stroke
        // without a width shows 0.03 em there.
        const { hex, caption, enabled } = shownPaint(canvas, textStyle, scheme, part)
        return (
          <IkGroup key={part} label={label}>
            <IkColorRow
              label={label}
              name={label}
              hex={hex}
              caption={caption}
              enabled={enabled}
              disabled={busy}
              onOpen={() => onPick(part)}
              onToggle={(on) => edit(paintSwitch(part, on))}
            />
            {part === 'stroke' && enabled && (
              <IkRow label="Width">
                <IkStepper
                  label="Width"
                  value={textStyle.stroke?.width ?? 0.03}
                  step={0.005}
                  min={0.005}
                  max={0.5}
                  decimals={3}
                  unit="em"
                  onCommit={(width) => edit({ stroke: { width } })}
                />
              </IkRow>
            )}
          </IkGroup>
        )
      })}
    </IkSection>
  )
}
