/*
 * Shows the trim as numbers: the full duration, then fields for length, start and end. The three
 * fields are one component driven by the `fields` table, which says for each how to read its
 * number from a trim, which rule applies a typed one and what range it offers. A typed value goes
 * through that rule into `edit.write`, and the field then shows what the engine kept. Start and
 * end are places in the medium, so changing one can change the length as well.
 */
import { Field, GenericLabel, NumberField, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { followsDesign, InspectorSection, PropertyToggleGap } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'
import { RowButton } from '../RowButton'
import { type Trim, withEnd, withLength, withStart } from './trimRules'
import { type TrimSubject, trimLengthSpec } from './trimTarget'
import { useTrimEdit } from './useTrim'

interface Props extends TrimSubject {
  readonly isDisabled?: boolean
}

/** Which stretch of a video or sound is played, in numbers. */
export const TrimSubInspector = followsDesign(function TrimSubInspector(props: Props) {
  const { i18nBlockType: kind, isDisabled } = props
  const t = useTranslate()
  const edit = useTrimEdit(props)
  // The total is already divided by the playback speed: a medium of 20 s at 2× reads 10.00 s here,
  // in the same seconds as the fields below.
  const total = edit.totalDuration
  return (
    <InspectorSection title={t(`component.${kind}.properties`)}>
      <SectionRow>
        <GenericLabel>{t(`component.${kind}.source`)}</GenericLabel>
        <span data-cy="trimSourceDuration">{total.toFixed(2)} s</span>
      </SectionRow>
      <TrimFieldRow {...props} field="duration">
        <RowButton
          name={`${kind}-duration-reset`}
          label={t(`input.${kind}.duration.reset`)}
          icon="@zelvan/Reset"
          isDisabled={isDisabled || (edit.trimOffset === 0 && edit.trimLength === total)}
          onClick={() => {
            // The `end` right after the write makes the reset an undo step of its own. As the
            // length is stored before the offset, playback ends up at 0 and the first picture is
            // shown.
            edit.write(() => ({ offset: 0, length: total }))
            edit.end()
          }}
        />
      </TrimFieldRow>
      <SectionRow>
        <Separator />
      </SectionRow>
      <TrimFieldRow {...props} field="start" />
      <TrimFieldRow {...props} field="end" />
    </InspectorSection>
  )
})

/**
 * Rounding may lift the limit slightly above the real total: 7.46 becomes 7.5. Typing 7.5 as the
 * end does no harm, because `withEnd` limits it to 7.46 again.
 */
const tenths = (seconds: number) => Math.round(10 * seconds) / 10
const placeSpec = ({ total }: Trim) => ({ min: 0, max: tenths(total), step: 0.1 })

/**
 * An entry's `read` and `change` must speak of the same quantity, since the field passes the typed
 * number to one and shows the result of the other.
 */
const fields = {
  duration: {
    name: 'duration',
    'data-cy': 'trimDuration',
    label: 'input.duration',
    read: ({ length }: Trim) => length,
    change: withLength,
    spec: ({ total, offset }: Trim) => trimLengthSpec(total, offset),
  },
  start: {
    name: 'trim-start',
    'data-cy': 'trimStart',
    label: 'input.time.start',
    read: ({ offset }: Trim) => offset,
    change: withStart,
    spec: placeSpec,
  },
  end: {
    name: 'trim-end',
    'data-cy': 'trimEnd',
    label: 'input.time.end',
    // The end isn't stored but derived: an offset of 2 and a length of 5 give 7.
    read: ({ offset, length }: Trim) => offset + length,
    change: withEnd,
    spec: placeSpec,
  },
} as const

const TrimFieldRow = followsDesign(function TrimFieldRow({
  field,
  isDisabled,
  children,
  ...subject
}: Props & { readonly field: keyof typeof fields; readonly children?: ReactNode }) {
  const t = useTranslate()
  const edit = useTrimEdit(subject)
  const kind = subject.i18nBlockType
  const { name, label, read, change, spec, 'data-cy': dataCy } = fields[field]
  const trim = edit.read()
  return (
    <SectionRow>
      <Field name={`${kind}-${name}`} label={t(label)} isDisabled={isDisabled}>
        <NumberField
          name={`${kind}-${name}`}
          unit="s"
          tooltip={t(label)}
          spec={spec(trim)}
          value={read(trim)}
          onWrite={(typed) => {
            // The rule gets the trim as it is at the moment of writing, not as it was when drawn.
            // With a total of 10 and an offset of 2, a typed end of 12 keeps a length of 8, and
            // the field shows 2 + 8 = 10. If the write gives nothing, `undefined` is passed on.
            const kept = edit.write((before) => change(before, typed))
            return kept && read(kept)
          }}
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
          inputProps={{
            'data-cy': dataCy,
            'aria-label': field === 'duration' ? t(`input.${kind}.duration.description`) : undefined,
          }}
        />
      </Field>
      {children ?? <PropertyToggleGap />}
    </SectionRow>
  )
})
