import { createContext, type RefObject, useContext } from 'react'
import type { NumberFieldController } from './editing/useNumberFieldController'

interface NumberFieldContextValue {
  readonly name?: string
  readonly unit?: string
  readonly tooltip?: string
  readonly isDisabled: boolean
  readonly disabledReason?: string
  readonly placeholder?: string
  readonly propertyLabel?: string
  readonly hasStepper: boolean
  readonly unitWithButtonSpace: boolean
  readonly inputRef: RefObject<HTMLInputElement | null>
  readonly controller: NumberFieldController
}

export const NumberFieldContext = createContext<NumberFieldContextValue | null>(null)

export function useNumberFieldContext(part: string): NumberFieldContextValue {
  const context = useContext(NumberFieldContext)
  if (!context) throw new Error(`${part} must be inside a NumberField.Root`)
  return context
}

/** Tells screen readers a value that was stepped to while the focus is elsewhere. The editor connects it to its announcer. */
export const StepAnnouncementContext = createContext<(text: string) => void>(() => {})
