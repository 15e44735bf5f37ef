import { ownValue } from 'basics/records'
import type { Variable } from '../../schema'
import { replaceStretch } from './edit'
import { type Stretch, shownLetters } from './paragraphs'
import type { TextContent } from './TextContent'

/** A variable named in a text, as `{{name}}`. */
export interface Reference extends Stretch {
  readonly name: string
  /** What is shown in its place; nothing while no variable has this name. */
  readonly value: string | undefined
}

export function referencesIn(text: string, variables: Readonly<Record<string, Variable>>): readonly Reference[] {
  if (!text.includes('{{')) return []
  return [...text.matchAll(/\{\{([^{}]+)\}\}/g)].map(({ index, 0: reference, 1: name = '' }) => {
    const variable = ownValue(variables, name)
    return { name, from: index, to: index + reference.length, value: variable && textOf(variable) }
  })
}

/** The text with another name for a variable in it, which looks like the name before. */
export const withRenamed = (content: TextContent, former: string, name: string): TextContent =>
  referencesIn(content.text, {})
    .filter((reference) => reference.name === former)
    .reduceRight((changed, { from, to }) => replaceStretch(changed, from + 2, to - 2, name), content)

/** The text and the values of its variables, for whoever asks which letters and signs it has. */
export const signsIn = (text: string, variables: Readonly<Record<string, Variable>>): string =>
  [shownLetters(text), ...referencesIn(text, variables).map(({ value = '' }) => value)].join('')

const textOf = ({ type, value }: Variable): string | undefined =>
  type === 'String' || type === 'Number' || type === 'Image' ? String(value) : undefined
