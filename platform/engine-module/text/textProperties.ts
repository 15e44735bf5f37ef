/*
 * Replaces how certain properties of a text are written, while reading them stays as it was except
 * for font sizes. Case, font file, colour and font size restyle the text from its start to its
 * end, and a new text replaces the whole stretch of the old one. Alignment and line height go to
 * the block first and are then cleared from its paragraphs.
 */
import type { Block } from '../document'
import { isText } from '../document'
import type { Engine } from '../Engine'
import type { Computed } from '../properties'
import type { CharacterLook, PropertyPath } from '../schema'
import { plainBreaks, replaceStretch, restyleParagraphs } from './content/edit'
import { countBreaks } from './content/paragraphs'
import { contentOf, writeContent } from './content/TextContent'
import { fontSizeUnit } from './fontSizeUnit'

/** What callers write by path is meant for the whole text, like the same written by a method. */
export function addTextProperties(engine: Engine): void {
  const { blocks, properties, texts } = engine
  const restyle = (block: Block, change: (look: CharacterLook) => Partial<CharacterLook>) =>
    texts.restyle(block, { from: 0, to: block.values['text/text'].length }, change)

  override('text/text', (block, written) => {
    // Breaks are made plain before the comparison, so a text that differs from the content in
    // nothing else writes nothing.
    const text = plainBreaks(written)
    const content = contentOf(block)
    if (text !== content.text) writeContent(blocks, block, replaceStretch(content, 0, content.text.length, text))
  })
  override('text/case', (block, textCase) => restyle(block, () => ({ textCase })))
  override('text/fontFileUri', (block, uri) => {
    texts.fonts.retry(uri)
    restyle(block, ({ font }) => ({ font: { ...font, uri } }))
  })
  override('text/horizontalAlignment', (block, alignment) => {
    blocks.write(block, 'text/horizontalAlignment', alignment)
    leaveToBlock(block, { alignment: undefined })
  })
  override('text/lineHeight', (block, lineHeight) => {
    blocks.write(block, 'text/lineHeight', lineHeight)
    leaveToBlock(block, { lineHeight: undefined })
  })
  // Taken before the override below, so that blocks other than texts are still written in the
  // former way.
  const others = properties.accessOf('fill/solid/color')
  override('fill/solid/color', (block, color) => {
    if (isText(block)) restyle(block, () => ({ color }))
    else others.write(block, color)
  })

  // Font sizes are kept as lengths.
  for (const path of ['text/fontSize', 'text/minAutomaticFontSize', 'text/maxAutomaticFontSize'] as const)
    properties.compute(path, {
      read: ({ values }) => Math.fround(values[path] / fontSizeUnit(engine.scene)),
      // With a unit of 2, a written size of 12 is kept as 24 and read as 12 again.
      write: (block, size) => {
        const fontSize = Math.fround(size * fontSizeUnit(engine.scene))
        if (path === 'text/fontSize') restyle(block, () => ({ fontSize }))
        else blocks.write(block, path, fontSize)
      },
    })

  function override<Path extends PropertyPath>(path: Path, write: Computed<Path>['write']): void {
    properties.compute(path, { read: properties.accessOf(path).read, write })
  }

  // One break makes two paragraphs, so the indices are 0 and 1; an empty text still has paragraph
  // 0.
  function leaveToBlock(block: Block, looks: Parameters<typeof restyleParagraphs>[2]): void {
    const content = contentOf(block)
    const all = Array.from({ length: countBreaks(content.text) + 1 }, (_, index) => index)
    writeContent(blocks, block, restyleParagraphs(content, all, looks))
  }
}
