/*
 * Takes files and folders into a design's conversation, lists those not yet sent and makes
 * previews of them. What is attached goes through `attach`, which prepares content, pages and
 * pictures first and adds the row last, through `changeRows`. Previews take another path: `locate`
 * turns a loose path or an attachment into one common form, and `previewOf` chooses by kind and
 * file ending what to show.
 */
import { randomUUID } from 'node:crypto'
import { open, readFile, stat } from 'node:fs/promises'
import type { AttachmentPreview, AttachmentRow, AttachmentSource } from 'renderer/bridge'
import { attachmentKindOf } from 'renderer/rules'
import type { PlayedMedium } from '../line/messages'
import { Refusal } from '../Refusal'
import { dataAddress } from '../server/files/dataAddress'
import { extensionOf } from '../server/files/mediaTypes'
import { type TakenFile, takeInFile } from '../server/files/takeInFile'
import { designFile } from '../snapshot/addresses'
import { changeDesign } from '../store/changes'
import { found } from '../store/Draft'
import { filesOf, type HandedFile } from '../store/handedFiles'
import type { MediumFacts, StoredAttachment, StoredDesign } from '../store/records'
import type { Shelf } from '../store/Store'
import { pagesOfPdf } from '../workers'
import type { ChannelContext, Handlers } from './Handlers'
import { largestAttachment } from './settings'

type AttachmentChannels = 'attachments' | 'attachmentPreview' | 'attachmentView'

export const attachmentChannels: Handlers<AttachmentChannels> = {
  async attachments(payload, { host, ask }) {
    switch (payload.operation) {
      case 'choose':
        // Choosing attaches nothing yet; it answers with the kind of each chosen path.
        return classify(host, await host.chooseFiles(ask, { several: true }))
      case 'classify':
        return classify(host, payload.paths)
      case 'chooseFolder':
        return host.chooseFolder(ask)
      case 'add':
        // One file per request: further paths in the list are ignored.
        return attach(host, payload.id, payload.paths[0], ask)
      case 'addFolder': {
        const path = payload.path ?? (await host.chooseFolder(ask))
        // If the person closes the dialog without a folder, the rows come back unchanged.
        return path ? attach(host, payload.id, path, ask) : host.change((draft) => rowsOf(draft.design(payload.id)))
      }
      case 'remove':
        return changeRows(host, payload.id, (rows) => rows.filter(({ id }) => id !== payload.attachmentId))
      case 'intent':
        return changeRows(host, payload.id, (rows) =>
          rows.map((row) => (row.id === payload.attachmentId ? { ...row, intent: payload.intent } : row)),
        )
      default:
        return host.change((draft) => rowsOf(draft.design(payload.id)))
    }
  },

  attachmentPreview: async (source, { host }) => previewOf(await locate(host, source)),

  async attachmentView(source, { host }) {
    // Anything without an image, such as text or a folder, gives null here.
    const preview = await previewOf(await locate(host, source))
    return preview?.image ? { image: preview.image } : null
  },
}

type HostFace = ChannelContext['host']

/** One that can't be read counts as a file: attaching it says so by its name, and the others are still taken. */
const classify = (host: HostFace, paths: readonly string[]) =>
  Promise.all(
    paths.map(async (path) => {
      const handed = await host.handedFile(path).catch(() => null)
      return { kind: handed?.kind ?? ('file' as const), path }
    }),
  )

/** A file is copied to the design, so it lasts as long as the conversation; a folder is read where it lies. */
async function attach(host: HostFace, id: string, path: string, ask: ChannelContext['ask']): Promise<AttachmentRow[]> {
  const { name: given, kind, path: place } = await host.handedFile(path)
  const most = largestAttachment(host.store.records.settings)
  // Checked before the content is read, so a huge file doesn't first fill the memory. A limit of
  // 2e9 bytes is named as 2 GB.
  if (kind === 'file' && (await stat(place)).size > most) throw new Refusal(`${given} is larger than ${most / 1e9} GB.`)
  // For a folder this stays empty, so there is no content, and the steps below that need a kept
  // file are skipped.
  const taken: Partial<TakenFile> = kind === 'file' ? await takeInFile(place, given) : {}
  // Taking in a file may give it another name, and the ending is read from that one.
  const { name = given, content, isDamaged, medium } = taken
  const ext = content ? extensionOf(name) : ''
  const shelf = { design: id }
  const file = content && (await host.store.keepHanded(shelf, content, ext || 'bin'))
  const facts = file && medium && (await played(host, ask, { id, file, name, medium }))
  const pages = file && ext === 'pdf' ? await pagesIn(host.store, shelf, file) : undefined
  // Has either `file`, the copy kept with the design, or `path`, the place where it lies; `locate`
  // and `changeRows` tell the two apart by this.
  const added: StoredAttachment = {
    id: randomUUID(),
    name,
    ext,
    kind,
    intent: 'reference',
    sent: false,
    ...(file ? { file } : { path: place }),
    ...(isDamaged && { isDamaged }),
    ...(pages && { pictures: pages }),
    ...facts,
  }
  // Comes after all that can be refused, so a failed attachment leaves no row behind.
  return changeRows(host, id, (rows) => [...rows, added])
}

interface KeptMedium {
  readonly id: string
  readonly file: string
  readonly name: string
  readonly medium: MediumFacts
}

/** What is heard and seen of it, as the window plays it; sounds have no picture. */
async function played(
  host: HostFace,
  ask: ChannelContext['ask'],
  { id, file, name, medium }: KeptMedium,
): Promise<Pick<StoredAttachment, 'medium' | 'pictures'>> {
  const playing = ask<PlayedMedium>({ do: 'playMedium', address: designFile(id, file), name })
  // If the window can't play it, the facts read from the file stand and the film sign serves as
  // its picture. A `problem` that the window reports is different: it refuses the attachment.
  const { hasSound = medium.hasSound, problem, still } = await playing.catch((): PlayedMedium => ({}))
  if (problem) throw new Refusal(problem)
  const { ratio } = medium
  // Without a ratio there is nothing to see, as with a sound, so no picture is made.
  if (!ratio) return { medium }
  const picture = still ? await readFile((await host.handedFile(still)).path) : Buffer.from(filmSign(ratio))
  // Films that begin alike have pictures of their own all the same.
  const marked = Buffer.concat([picture, Buffer.from(`<!--${file}-->`)])
  // `isMute` is set only where the file claims to have sound and the window found none.
  return {
    medium: { ...medium, hasSound, ...(medium.hasSound && !hasSound && { isMute: true }) },
    pictures: [await host.store.keepFile({ design: id }, marked, still ? 'jpg' : 'svg')],
  }
}

/** Stands for a film that no window has played. */
const filmSign = (ratio: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(900 * ratio)}" height="900"><path fill="#333" d="M0 0h9999v900H0z"/><path fill="#fff" d="m${Math.round(450 * ratio) - 60} 350 160 100-160 100z"/></svg>`

/** None of one that nobody can open: the agent says so, and a style may still learn from its words. */
async function pagesIn(store: HostFace['store'], shelf: Shelf, file: string): Promise<readonly string[]> {
  // A PDF that fails to open gives an empty list, so it is still attached, without pictures.
  const pages = await pagesOfPdf(store.readFile(shelf, file)).catch(() => [])
  return Promise.all(pages.map((page) => store.keepFile(shelf, page, 'jpg')))
}

function changeRows(
  host: HostFace,
  id: string,
  change: (rows: readonly StoredAttachment[]) => readonly StoredAttachment[],
): Promise<AttachmentRow[]> {
  // The rows are built from the changed design within the same change, so the answer matches what
  // was stored.
  return host.change((draft) =>
    rowsOf(
      changeDesign(draft, id, (design) => {
        const attachments = change(design.attachments)
        // Copied files have no `path` and drop out here, which leaves the folders.
        const folders = attachments.flatMap(({ path }) => path ?? [])
        const isStyle = design.tabs.some(({ styleId }) => styleId)
        // Only a design with a style among its tabs has its folders follow the attachments;
        // elsewhere they stay as they are when a row is removed.
        return { ...design, attachments, attachedFolders: isStyle ? folders : design.attachedFolders }
      }),
    ),
  )
}

const designFiles = ['zelvan', 'brsl']

/**
 * What has been sent belongs to the conversation and no longer appears in the list. `file` is
 * filled only for what is read where it lies.
 */
const rowsOf = ({ attachments }: StoredDesign): AttachmentRow[] =>
  attachments
    .filter(({ sent }) => !sent)
    .map(({ id, name, ext, kind, intent, path, medium }) => ({
      id,
      name,
      ext,
      kind,
      intent,
      file: path,
      canEdit: attachmentKindOf(ext) === 'image' || designFiles.includes(ext),
      readable: kind === 'folder' || designFiles.includes(ext) || !!medium || attachmentKindOf(ext) !== 'file',
    }))

interface Located extends HandedFile {
  /** Of a picture that stands for it: a film's, or the first page of a PDF. */
  readonly picture?: string
  /** The address for files of a design; others are shown by their content. */
  readonly address?: string
}

async function locate(host: HostFace, source: AttachmentSource): Promise<Located> {
  // A path that isn't attached yet has no address of its own, so `previewOf` has to embed its
  // content.
  if ('path' in source) return host.handedFile(source.path)
  const design = found(host.store.records.designs.get(source.id), 'design')
  const { name, file, path, pictures } = found(
    design.attachments.find(({ id }) => id === source.attachmentId),
    'file',
  )
  // Of a PDF's pages only the first is used; with an empty list there is no picture.
  const [picture] = pictures ?? []
  if (!file) return host.handedFile(found(path, 'file'))
  return {
    name,
    kind: 'file',
    path: host.store.filePath({ design: design.id }, file),
    address: designFile(design.id, file),
    ...(picture && { picture: designFile(design.id, picture) }),
  }
}

const shownLines = 12
/**
 * Together with `shownLines` this bounds a text preview: a single endless line stops at 64 KiB,
 * many short ones at twelve.
 */
const shownBytes = 64 * 1024
const shownPictures = 4

async function previewOf({ path, name, kind, address, picture }: Located): Promise<AttachmentPreview | null> {
  if (kind === 'folder') {
    // The count covers all files found, though at most four pictures are loaded.
    const files = await filesOf(path)
    const pictures = files.filter((file) => attachmentKindOf(extensionOf(file)) === 'image').slice(0, shownPictures)
    return { kind: 'folder', count: files.length, images: await Promise.all(pictures.map(dataAddress)) }
  }
  // Goes by the shown name and not by the path, since the kept copy is stored under a name of its
  // own.
  const type = attachmentKindOf(extensionOf(name))
  if (type === 'image') return { kind: type, image: address ?? (await dataAddress(path)) }
  if (type === 'text') return { kind: type, lines: (await startOf(path)).split(/\r?\n/, shownLines) }
  // Films have more endings than the list of kinds.
  if (picture) return { kind: type === 'file' ? 'video' : type, image: picture }
  // A kind that is known but has no picture, such as a sound, is still named; an unknown ending
  // has no preview.
  return type === 'file' ? null : { kind: type }
}

/** The first lines of a text, however long it is. */
async function startOf(path: string): Promise<string> {
  const file = await open(path)
  try {
    const { buffer, bytesRead } = await file.read(Buffer.alloc(shownBytes), 0, shownBytes, 0)
    // Decodes only the bytes that were read. In a shorter file the rest of the buffer is zeros,
    // which would show up as characters.
    return buffer.toString('utf8', 0, bytesRead)
  } finally {
    // Runs even if reading fails, so no file handle is left open.
    await file.close()
  }
}
