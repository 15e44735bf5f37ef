/*
 * Edits the line of an underline or outline effect. An underline can choose its line style and
 * shows a drawn stroke if it has one; both kinds can set the thickness, which an outline calls
 * width.
 */
import { capitalized } from 'basics/words'
import { IkRow, IkSelect, IkStepper } from 'renderer/inspector-kit'
import { brandFileUrl } from 'renderer/rules'
import type { EffectRowsProps } from './EffectEditor'

const lineStyles = (['solid', 'wavy', 'dotted', 'dashed', 'double', 'bar'] as const).map((id) => ({
  id,
  label: capitalized(id),
}))
/**
 * Offered only while the effect has a stroke file, and then shown as the current value. Choosing
 * it sends nothing; only the other styles send an edit.
 */
const drawnStroke = { id: 'stroke', label: 'Drawn stroke' } as const

/** The line under the words, or around their letters. */
export function LineRows({ kitId, effect, busy, edit }: EffectRowsProps) {
  const { decoration, strokeFile, kind } = effect
  // The select has no "svg" option, so that style is shown as wavy. A style that is missing counts
  // as solid, and one outside the list shows as null.
  const style = decoration?.style === 'svg' ? 'wavy' : (decoration?.style ?? 'solid')
  // Only lengths in em are read: "0.05em" gives 0.05, while "2px" or a missing thickness gives
  // undefined, and the stepper then shows no value. A commit sends a plain number without the
  // unit.
  const thickness = /^([\d.]+)em$/.exec(decoration?.thickness ?? '')?.[1]
  const label = kind === 'underline' ? 'Thickness' : 'Width'
  return (
    <>
      {kind === 'underline' && (
        <IkRow label="Line">
          <IkSelect
            label="Line"
            value={strokeFile ? 'stroke' : (lineStyles.find(({ id }) => id === style)?.id ?? null)}
            options={strokeFile ? [drawnStroke, ...lineStyles] : lineStyles}
            disabled={busy}
            onChange={(next) => next !== 'stroke' && edit({ decoration: { style: next } })}
          />
        </IkRow>
      )}
      {kind === 'underline' && strokeFile && (
        <img className="style-effect-stroke" src={brandFileUrl(kitId, strokeFile)} alt="The drawn stroke" />
      )}
      <IkRow label={label}>
        <IkStepper
          label={label}
          value={thickness === undefined ? null : Number(thickness)}
          start={0.05}
          step={0.01}
          min={0.01}
          max={1}
          unit="em"
          disabled={busy}
          onCommit={(next) => edit({ decoration: { thickness: next } })}
        />
      </IkRow>
    </>
  )
}
