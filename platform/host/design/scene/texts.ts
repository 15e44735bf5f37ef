import { fontWeightNumber } from 'editor-kit/module'
import {
  type Block,
  type Blocks,
  type BlockValues,
  contentOf,
  replaceStretch,
  writeContent,
} from 'platform/engine-module/scene-form'
import type { TextCase } from 'renderer/bridge'
import { editorCases } from 'renderer/style/document'
import { fileOfWorkspace } from '../../snapshot/addresses'
import { derived } from '../../snapshot/derived'
import type { DesignPlan } from '../plan/DesignPlan'
import { type Face, isBrought, isShipped } from '../typefaces'
import { allContents, isText, type OpenScene } from './OpenScene'

const cases = new Map(Object.entries(editorCases).map(([letters, name]) => [name as string, letters as TextCase]))

/** The design's own files of a typeface, where these are fonts that people have brought. */
const broughtFiles = derived(({ typeface }: NonNullable<BlockValues['textFont']>): Face['files'] => {
  const files = typeface.fonts.map(({ uri, weight = 'normal', style = 'normal' }) => ({
    file: fileOfWorkspace(uri),
    weight: fontWeightNumber(weight),
    style,
  }))
  return files.some(({ file }) => isBrought(file)) ? files : undefined
})

/** How a text is set. */
export function faceOf({ values }: Block): Face {
  const { textFont } = values
  return {
    family: values['text/typeface'],
    weight: fontWeightNumber(textFont?.weight),
    italic: textFont?.style === 'italic',
    tracking: values['text/letterSpacing'],
    case: cases.get(values['text/case']),
    files: textFont ? broughtFiles(textFont) : undefined,
  }
}

/** The typefaces in a scene that people have brought, by their names. */
export const broughtIn = (open: OpenScene): DesignPlan['typefaces']['files'] =>
  Object.fromEntries(
    allContents(open).flatMap((block) => {
      const { family, files } = faceOf(block)
      return isText(block) && files && !isShipped(family) ? [[family, files]] : []
    }),
  )

/** Lines are broken where there was no more room, so breaks count as blanks. */
export const plain = (text: string) => text.replace(/\s+/g, ' ').trim()

/** What a text says; nothing for other blocks. */
export const wordsOf = ({ values }: Block): string => plain(values['text/text'])

/** A new text, which looks as the old one did from its beginning on. */
export function writeText(blocks: Blocks, block: Block, text: string): void {
  let content = contentOf(block)
  const spaced = (words: string) => words.replace(/\s/g, ' ')
  // Where only the breaks are others, each word keeps its own look.
  if (spaced(content.text) === spaced(text))
    for (const [index, character] of [...text].entries())
      content = content.text[index] === character ? content : replaceStretch(content, index, index + 1, character)
  else content = replaceStretch(content, 0, content.text.length, text)
  writeContent(blocks, block, content)
}
