import { createContext, useContext } from 'react'

/** What ties a label to its control. */
interface FieldIds {
  readonly id: string
  readonly name: string
}

interface FieldContextValue extends FieldIds {
  readonly isDisabled: boolean
}

export const FieldContext = createContext<FieldContextValue | null>(null)

/** The id and name that the field around gives its control. */
export function useFieldIds(): FieldIds | undefined {
  return useContext(FieldContext) ?? undefined
}

export function useFieldContext(part: string): FieldContextValue {
  const context = useContext(FieldContext)
  if (!context) throw new Error(`${part} must be inside a Field.Root`)
  return context
}
