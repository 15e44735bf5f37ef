import { attachmentKindOf } from 'renderer/rules'
import type { Host } from '../Host'
import { extensionOf } from '../server/files/mediaTypes'
import { takeInFile } from '../server/files/takeInFile'
import { tabOf } from '../snapshot/designViews'
import { filesOf } from '../store/handedFiles'
import type { StoredAttachment, StoredDesign } from '../store/records'

/** More than any design shows. */
const mostPictures = 30

type PicturesByFolder = ReadonlyMap<string, readonly string[]>

/** Copies the pictures in folders that go with a message to its design, since folders are read as they are by then. */
export async function folderPictures(host: Host, design: StoredDesign, tabId: string): Promise<PicturesByFolder> {
  // Styles read everything in them, where it lies.
  if (tabOf(design, tabId).kind === 'style') return new Map()
  const folders = design.attachments.filter(({ path, sent }) => path && !sent)
  return new Map(await Promise.all(folders.map(async ({ id, path = '' }) => [id, await copied(path)] as const)))

  async function copied(folder: string): Promise<readonly string[]> {
    const files = await filesOf(folder).catch(() => [])
    const pictures = files.filter((file) => attachmentKindOf(extensionOf(file)) === 'image').slice(0, mostPictures)
    const kept = pictures.map(async (path) => {
      // One that can't be shown leaves the others as they are.
      const taken = await takeInFile(path).catch(() => undefined)
      return taken && !taken.isDamaged
        ? [await host.store.keepHanded({ design: design.id }, taken.content, extensionOf(taken.name))]
        : []
    })
    return (await Promise.all(kept)).flat()
  }
}

export const withPictures = (attachments: readonly StoredAttachment[], found: PicturesByFolder) =>
  attachments.map((each): StoredAttachment => {
    const pictures = found.get(each.id)
    return pictures?.length ? { ...each, pictures } : each
  })
