/*
 * Makes the attachments of a sample brief: a picture, a PDF, a text and a font, plus a folder of
 * drawings. The four files are kept on the design's own shelf and named in their records by what
 * the store returns. The folder is written below the inbox instead, and its record carries a path.
 */
import { readFile } from 'node:fs/promises'
import { basename, join } from 'node:path'
import { paintPicture } from '../design/paintPicture'
import { palettes } from '../design/plan/look/palettes'
import { fontFile } from '../design/typefaces'
import { extensionOf } from '../server/files/mediaTypes'
import { writeDurably } from '../store/durableFiles'
import type { StoredAttachment } from '../store/records'
import type { Store } from '../store/Store'
import { dropShape, symbolAlone, wavePattern, wheat } from './styles/drawings'

/** What a person brings along to a brief: one thing of each kind. */
export async function sampleAttachments(
  store: Store,
  designId: string,
  inbox: string,
): Promise<readonly StoredAttachment[]> {
  const table = await paintPicture({ motif: 'vessels', palette: palettes[0], seed: 5, ratio: 1.5, longerSide: 720 })
  const files = [
    ['the table.png', table],
    ['guest list.pdf', await onePagePdf(['Guests', '', 'Robin', 'Imke', 'Tomasz and Ada', 'The neighbours'])],
    ['menu.txt', Buffer.from('Soup of the garden\nBread from the Molen\nPlum cake\n')],
    ['Fraunces.ttf', await readFile(fontFile({ family: 'Fraunces', weight: 600 }))],
  ] as const
  // Ids follow the position in the list, `sample-0` to `sample-3`. They are the same for every
  // design, so they only tell attachments of one brief apart.
  const kept = files.map(async ([name, content], index): Promise<StoredAttachment> => {
    const ext = extensionOf(name)
    const file = await store.keepFile({ design: designId }, content, ext)
    return { id: `sample-${index}`, name, ext, kind: 'file', intent: 'reference', file, sent: false }
  })
  return Promise.all([...kept, sampleFolder(inbox)])
}

/**
 * The path must stay below `samples` in the inbox. `openDataFolder` copies that part along with
 * shared samples and then swaps the old inbox at the start of the path for the new one.
 */
async function sampleFolder(inbox: string): Promise<StoredAttachment> {
  const path = join(inbox, 'samples', 'Old invitations')
  const drawings = {
    'harvest.svg': symbolAlone(wheat('#c2551d')),
    'wine.svg': dropShape('#6b2f4a'),
    'paper.svg': wavePattern('#d6e0bf'),
  }
  await Promise.all(Object.entries(drawings).map(([name, drawing]) => writeDurably(join(path, name), drawing)))
  return { id: 'sample-folder', name: basename(path), ext: '', kind: 'folder', intent: 'reference', path, sent: false }
}

async function onePagePdf(lines: readonly string[]): Promise<Uint8Array> {
  // Only a new folder needs it, and it would take a good part of every start.
  const { PDFDocument, StandardFonts } = await import('pdf-lib')
  const document = await PDFDocument.create()
  const font = await document.embedFont(StandardFonts.Helvetica)
  const page = document.addPage([420, 595])
  // PDF pages count upwards from the bottom, so each line lies 26 points lower: the heading at
  // 520, the sixth line at 520 - 5 * 26 = 390. The empty second line draws nothing but still takes
  // its place, which leaves a gap below the heading.
  for (const [index, line] of lines.entries())
    page.drawText(line, { x: 48, y: 520 - index * 26, size: index === 0 ? 22 : 14, font })
  return document.save()
}
