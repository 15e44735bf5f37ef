import { ownValue } from 'basics/records'
import type { Variable } from '../../schema'
import { type Stretch, shownLetters } from './paragraphs'

/** A variable named in a text, as `{{name}}`. */
export interface Reference extends Stretch {
  /** What is shown in its place; nothing while no variable has this name. */
  readonly value: string | undefined
}

export function referencesIn(text: string, variables: Readonly<Record<string, Variable>>): readonly Reference[] {
  if (!text.includes('{{')) return []
  return [...text.matchAll(/\{\{([^{}]+)\}\}/g)].map(({ index, 0: reference, 1: name = '' }) => {
    const variable = ownValue(variables, name)
    return { from: index, to: index + reference.length, value: variable && textOf(variable) }
  })
}

/** The text and the values of its variables, for whoever asks which letters and signs it has. */
export const signsIn = (text: string, variables: Readonly<Record<string, Variable>>): string =>
  [shownLetters(text), ...referencesIn(text, variables).map(({ value = '' }) => value)].join('')

const textOf = ({ type, value }: Variable): string | undefined =>
  type === 'String' || type === 'Number' || type === 'Image' ? String(value) : undefined
