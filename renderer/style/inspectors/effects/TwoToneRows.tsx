/*
 * Edits an effect that gives the opening of a line one colour and the rest another. The two colour
 * rows open the choice through onPick; the split, which says where the colours change, is edited
 * here.
 */
import { IkColorRow, IkRow, IkSelect, IkStepper } from 'renderer/inspector-kit'
import type { EffectRowsProps } from './EffectEditor'
import { tonesIn } from './effectColors'

/** A line that begins in one colour and goes on in another. */
export function TwoToneRows({ effect, scheme, busy, edit, onPick }: EffectRowsProps) {
  const tones = tonesIn(effect, scheme)
  // The split is either a word, such as "sentence" or "phrase", or a number for a share. Only a
  // number brings up the share stepper.
  const share = typeof effect.split === 'number' ? effect.split : null
  // A missing split shows as "After the first sentence". Choosing "Share" sends 0.5, so the
  // stepper then appears at 50%. It works in percents from 5 to 95 and divides by 100 on commit,
  // so 30 is sent as 0.3.
  return (
    <>
      <IkColorRow
        label="Opening"
        name="Opening"
        hex={tones?.lead}
        placeholder="Text color"
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('lead')}
      />
      <IkColorRow
        label="Continuation"
        name="Continuation"
        hex={tones?.rest}
        placeholder="Text color"
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('rest')}
      />
      <IkRow label="Split">
        <IkSelect
          label="Split"
          value={typeof effect.split === 'number' ? 'share' : (effect.split ?? 'sentence')}
          options={[
            { id: 'sentence', label: 'After the first sentence' },
            { id: 'phrase', label: 'After the first phrase' },
            { id: 'share', label: 'Share' },
          ]}
          disabled={busy}
          onChange={(split) => edit({ split: split === 'share' ? 0.5 : split })}
        />
      </IkRow>
      {share !== null && (
        <IkRow label="Share">
          <IkStepper
            label="Share"
            value={Math.round(share * 100)}
            step={5}
            min={5}
            max={95}
            decimals={0}
            unit="%"
            disabled={busy}
            onCommit={(percent) => edit({ split: percent / 100 })}
          />
        </IkRow>
      )}
    </>
  )
}
