/*
 * Lays out a property's values as buttons side by side and marks the current one. The owner keeps
 * the value and gets the clicked choice through `onChange`.
 */
import { Button, joinLabels, LabeledGroup, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'

export interface ButtonChoice<Value> {
  /**
   * Compared with `===`, so objects must be the same instance to show as active.
   */
  readonly value: Value
  /**
   * Also the React key, so it must be unique within the row.
   */
  readonly name: string
  readonly label: TranslationKey
  readonly icon?: ReactNode
  /** Written on the button, which then has no icon. */
  readonly text?: TranslationKey
  /**
   * Blocks this button alone; the row's own flag blocks them all.
   */
  readonly isDisabled?: boolean
}

interface ChoiceRowProps<Value> {
  readonly label: TranslationKey
  readonly choices: readonly ButtonChoice<Value>[]
  /** Nothing where several are mixed. */
  readonly value: Value | undefined
  readonly isDisabled?: boolean
  /**
   * Called on a click without a check against the current value, so choosing the active one again
   * reports it again.
   */
  readonly onChange: (value: Value) => void
}

/** A property with a few values, each a button. */
export function ChoiceRow<Value>({ label, choices, value, isDisabled = false, onChange }: ChoiceRowProps<Value>) {
  const t = useTranslate()
  return (
    <SectionRow>
      <LabeledGroup label={t(label)} isDisabled={isDisabled}>
        {choices.map((choice) => (
          <Tooltip key={choice.name} label={t(choice.label)}>
            <Button
              name={choice.name}
              aria-label={joinLabels(choice.text && t(choice.text), t(choice.label))}
              icon={choice.icon}
              centered
              isActive={choice.value === value}
              isDisabled={isDisabled || choice.isDisabled}
              onClick={() => onChange(choice.value)}
            >
              {choice.text && t(choice.text)}
            </Button>
          </Tooltip>
        ))}
      </LabeledGroup>
    </SectionRow>
  )
}
