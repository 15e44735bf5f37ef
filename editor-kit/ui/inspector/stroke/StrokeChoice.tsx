/*
 * Renders a labelled select for a stroke property with a fixed set of values. The caller passes
 * the current value and writes the new one in onChange; afterwards the row emits the event, so
 * callers do not emit it themselves.
 */
import { Field, joinLabels, SectionRow } from 'editor-kit/ui/design-system'
import { ChoiceSelect, useUIEventEmit } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'

interface StrokeChoiceProps<Value extends string> {
  readonly name: string
  readonly label: TranslationKey
  readonly description?: TranslationKey
  /** Nothing for what is none of the choices. */
  readonly value: Value | undefined
  readonly choices: readonly { readonly value: Value; readonly label: TranslationKey; readonly icon: string }[]
  /**
   * Stands in for a value that none of the choices has.
   */
  readonly otherwise?: { readonly label: TranslationKey; readonly icon: string }
  readonly isDisabled?: boolean
  readonly onChange: (value: Value) => void
  /** The undo step of a choice. */
  readonly event: string
  /** After the list. */
  readonly children?: ReactNode
}

/** A row with one of the properties of strokes that have a few values. */
export function StrokeChoice<Value extends string>(props: StrokeChoiceProps<Value>) {
  const { name, label, description, value, choices, otherwise, isDisabled, onChange, event, children } = props
  const t = useTranslate()
  const emit = useUIEventEmit()
  // Also settles the accessible name: a value outside the choices is named by otherwise, and
  // without that the description or label stands alone.
  const shown = choices.find((choice) => choice.value === value) ?? otherwise
  return (
    <SectionRow>
      <Field name={name} label={t(label)} isDisabled={isDisabled}>
        <ChoiceSelect
          name={name}
          data-cy={name}
          aria-label={joinLabels(shown && t(shown.label), t(description ?? label))}
          tooltip={description && t(description)}
          value={value}
          groups={[choices.map((choice) => ({ ...choice, label: t(choice.label) }))]}
          otherwise={otherwise && { ...otherwise, label: t(otherwise.label) }}
          isDisabled={isDisabled}
          onChange={(next) => {
            // The change comes first, so that the step covers it.
            onChange(next)
            emit(event)
          }}
        />
      </Field>
      {children}
    </SectionRow>
  )
}
