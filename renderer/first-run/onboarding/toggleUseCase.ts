import { useCaseChoices } from 'renderer/rules'

/** The selection once an answer was pressed. Added answers stand in the order in which they are offered. */
export const toggleUseCase = (selection: readonly string[], pressed: string): readonly string[] =>
  selection.includes(pressed)
    ? selection.filter((answer) => answer !== pressed)
    : useCaseChoices.filter((answer) => answer === pressed || selection.includes(answer))
