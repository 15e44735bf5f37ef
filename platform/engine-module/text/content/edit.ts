import type { CharacterLook, ParagraphLook } from '../../schema'
import { countBreaks, paragraphAt } from './paragraphs'
import { mapRuns, runAt, sliceRuns } from './runs'
import type { TextContent } from './TextContent'

/** Line ends of other systems are one line feed here. */
export const plainBreaks = (text: string): string => text.replace(/\r\n?/g, '\n')

/**
 * How something typed over a stretch looks: like its first character; at a caret like the one before it, but for the beginning
 * of a paragraph.
 */
function lookOfTyping({ text, runs }: TextContent, from: number, to: number): Partial<CharacterLook> {
  const isAfterSomething = from === to && from > 0 && text[from - 1] !== '\n'
  return runAt(runs, isAfterSomething ? from - 1 : from).look
}

/** Puts a text in the place of a stretch. New paragraphs are like the one in which it begins. */
export function replaceStretch(content: TextContent, from: number, to: number, inserted: string): TextContent {
  const { text, runs, paragraphs } = content
  const look = lookOfTyping(content, from, to)
  const changedText = text.slice(0, from) + inserted + text.slice(to)
  return {
    text: changedText,
    runs: [...sliceRuns(runs, 0, from), { length: inserted.length, look }, ...sliceRuns(runs, to, text.length)],
    paragraphs: paragraphs.length > 0 ? replaceParagraphs(content, from, to, countBreaks(inserted)) : paragraphs,
  }
}

function replaceParagraphs(
  { text, paragraphs }: TextContent,
  from: number,
  to: number,
  added: number,
): readonly ParagraphLook[] {
  const removed = countBreaks(text.slice(from, to))
  if (removed === 0 && added === 0) return paragraphs
  const first = paragraphAt(text, from)
  const look = paragraphs[first] ?? {}
  const before = Array.from({ length: first + 1 }, (_, index) => paragraphs[index] ?? {})
  return [...before, ...Array<ParagraphLook>(added).fill(look), ...paragraphs.slice(first + 1 + removed)]
}

export const restyleRuns = (
  content: TextContent,
  from: number,
  to: number,
  change: (look: Partial<CharacterLook>) => Partial<CharacterLook>,
): TextContent => ({ ...content, runs: mapRuns(content.runs, from, to, change) })

/** Changes what a paragraph has of its own; members that are undefined are taken away. */
export function restyleParagraphs(
  content: TextContent,
  indices: readonly number[],
  change: { readonly [Name in keyof ParagraphLook]: ParagraphLook[Name] | undefined },
): TextContent {
  const count = countBreaks(content.text) + 1
  const paragraphs = Array.from({ length: count }, (_, index): ParagraphLook => {
    const look = content.paragraphs[index] ?? {}
    if (!indices.includes(index)) return look
    return Object.fromEntries(Object.entries({ ...look, ...change }).filter(([, value]) => value !== undefined))
  })
  return { ...content, paragraphs }
}
