/*
 * Fills a sample style's folder in the store: font files are copied from the host's own typefaces,
 * drawings are written from their text.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fontFile } from '../../design/typefaces'
import { writeDurably } from '../../store/durableFiles'
import type { Store } from '../../store/Store'
import type { SampleStyle } from './sampleStyles'

/** Writes the drawings and typefaces that a sample style's document names. */
export async function keepStyleFiles(
  store: Store,
  styleId: string,
  { document, drawings }: Pick<SampleStyle, 'document' | 'drawings'>,
): Promise<void> {
  const folder = store.filesFolder({ style: styleId })
  // A file entry without a weight is read as 400.
  const fonts = document.fonts.flatMap(({ family, files }) =>
    files.map(async ({ file, weight }) =>
      writeDurably(join(folder, file), await readFile(fontFile({ family, weight: weight ?? 400 }))),
    ),
  )
  // The first failure rejects the call, while writes already under way go on.
  await Promise.all([
    ...fonts,
    ...Object.entries(drawings).map(([path, text]) => writeDurably(join(folder, path), text)),
  ])
}
