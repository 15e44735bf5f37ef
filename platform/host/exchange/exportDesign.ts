import type { ExportFormat, PayloadOf } from 'renderer/bridge'
import { bringBackFiles } from '../channels/bringBackFiles'
import type { ChannelContext } from '../channels/Handlers'
import { hasBleed, withBleed } from '../design/scene/bleed'
import { exportedBlock, numberOfPage } from '../design/scene/exportedBlock'
import { withoutPrintAreas } from '../design/scene/garment'
import type { ExportOrder, PrintOrder } from '../line/messages'
import { Refusal } from '../Refusal'
import { designFile, designFiles } from '../snapshot/addresses'
import { tabOf } from '../snapshot/designViews'
import { found } from '../store/Draft'
import { writeArchive } from './archive'
import { documentParts } from './designFile'
import { handOut, writeExport } from './exportedFiles'

interface Format {
  readonly ending: string
  /** What a window draws. The others are made here. */
  readonly type?: ExportOrder['type']
  /** Only the page in view. */
  readonly isOnePage?: boolean
  /** What a press asks for. */
  readonly standard?: PrintOrder['standard']
}

const printFile = (standard: PrintOrder['standard'], mark: string): Format => ({
  ending: `-${mark}.pdf`,
  type: 'application/pdf',
  standard,
})

const formats: Readonly<Record<ExportFormat, Format>> = {
  png: { ending: '.png', type: 'image/png', isOnePage: true },
  mp4: { ending: '.mp4', type: 'video/mp4', isOnePage: true },
  pdf: { ending: '.pdf', type: 'application/pdf' },
  pdfx4: printFile('PDF/X-4', 'pdfx4'),
  pdfx3: printFile('PDF/X-3', 'pdfx3'),
  pdfx1a: printFile('PDF/X-1a', 'pdfx1a'),
  zelvan: { ending: '.zelvan' },
}

const marksBesideBleed =
  'A PDF/X file takes no print marks beside its bleed, which tells the press where to cut. Switch the print marks off, or export a plain PDF.'

const missingFiles =
  'Files that this design shows are missing in the data folder, so the export would have holes. Put them back, or replace what is empty.'

/** Makes a file of a tab's stored scene and gives its path. It takes a while, and holds up no other request. */
export async function exportDesign(
  { id, tabId, format, page, facts, marks }: PayloadOf<'export'>,
  context: ChannelContext,
): Promise<string> {
  const { host, ask } = context
  const { store } = host
  // Takes its turn, so that it finds what was saved just before.
  const design = await host.change(() => found(store.records.designs.get(id), 'design'))
  const tab = tabOf(design, tabId)
  if (!tab.scene) throw new Refusal('There is no design in this tab yet.')
  const { ending, type, isOnePage, standard } = formats[format]
  const title = tab.documentName ?? tab.name ?? design.title
  const isPartOfMore = isOnePage && facts && facts.pageCount > 1
  const number = isPartOfMore && numberOfPage(store.sceneText({ design: id }, tab.scene), page)
  const name = fileNameFor(title) + (number ? ` - page ${number}` : '') + ending

  const draw = async (scene: string, drawn: ExportOrder['type']) => {
    const shelf = { design: id }
    const stored = store.sceneText(shelf, scene)
    if (!(await bringBackFiles(context, id, stored))) throw new Refusal(missingFiles)
    const isForPress = standard && tab.designType === 'print'
    const bare = tab.config?.setup === 'product-mockup' ? withoutPrintAreas(stored) : stored
    const printed = isForPress ? withBleed(bare) : bare
    if (standard && marks && hasBleed(printed)) throw new Refusal(marksBesideBleed)
    const block = exportedBlock(printed, isOnePage ? page : undefined)
    const order = {
      name,
      type: drawn,
      scene: designFile(id, printed === stored ? scene : await store.keepFile(shelf, printed, 'scene')),
      files: designFiles(id),
      block,
      ...(marks && { marks }),
      ...(standard && { print: { standard, title } }),
    }
    const [made] = await ask<readonly string[]>({ do: 'exportScene', order, from: { id, tabId } })
    return (await host.handedFile(found(made, 'file'))).path
  }
  if (type) return handOut(store, await draw(tab.scene, type))
  return writeExport(store, name, await writeArchive(await documentParts(host, { design: id }, tab, title)))
}

/** Letters of up to four bytes each have to fit into the 255 of a file system. */
const longestName = 60

/** The design's name without what some systems take for a part of a path. */
const fileNameFor = (name: string): string =>
  [
    ...name
      .replace(/[\p{Cc}\s\\/:*?"<>|]+/gu, ' ')
      .trim()
      .replace(/^\.+/, ''),
  ]
    .slice(0, longestName)
    .join('')
    .trim() || 'Untitled design'
