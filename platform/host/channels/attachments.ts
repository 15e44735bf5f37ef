import { randomUUID } from 'node:crypto'
import { open, stat } from 'node:fs/promises'
import type { AttachmentPreview, AttachmentRow, AttachmentSource } from 'renderer/bridge'
import { attachmentKindOf } from 'renderer/rules'
import { Refusal } from '../Refusal'
import { dataAddress } from '../server/files/dataAddress'
import { extensionOf } from '../server/files/mediaTypes'
import { takeInFile } from '../server/files/takeInFile'
import { designFile } from '../snapshot/addresses'
import { changeDesign } from '../store/changes'
import { found } from '../store/Draft'
import { filesOf, type HandedFile } from '../store/handedFiles'
import type { StoredAttachment, StoredDesign } from '../store/records'
import type { ChannelContext, Handlers } from './Handlers'
import { largestAttachment } from './settings'

type AttachmentChannels = 'attachments' | 'attachmentPreview' | 'attachmentView'

export const attachmentChannels: Handlers<AttachmentChannels> = {
  async attachments(payload, { host, ask }) {
    switch (payload.operation) {
      case 'choose':
        return classify(host, await host.chooseFiles(ask, { several: true }))
      case 'classify':
        return classify(host, payload.paths)
      case 'chooseFolder':
        return host.chooseFolder(ask)
      case 'add':
        return attach(host, payload.id, payload.paths[0])
      case 'addFolder': {
        const path = payload.path ?? (await host.chooseFolder(ask))
        return path ? attach(host, payload.id, path) : host.change((draft) => rowsOf(draft.design(payload.id)))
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
async function attach(host: HostFace, id: string, path: string): Promise<AttachmentRow[]> {
  const { name: given, kind, path: place } = await host.handedFile(path)
  const most = largestAttachment(host.store.records.settings)
  if (kind === 'file' && (await stat(place)).size > most) throw new Refusal(`${given} is larger than ${most / 1e9} GB.`)
  const { name, content } = kind === 'file' ? await takeInFile(place, given) : { name: given }
  const ext = content ? extensionOf(name) : ''
  const file = content && (await host.store.keepHanded({ design: id }, content, ext || 'bin'))
  const added: StoredAttachment = {
    id: randomUUID(),
    name,
    ext,
    kind,
    intent: 'reference',
    sent: false,
    ...(file ? { file } : { path: place }),
  }
  return changeRows(host, id, (rows) => [...rows, added])
}

function changeRows(
  host: HostFace,
  id: string,
  change: (rows: readonly StoredAttachment[]) => readonly StoredAttachment[],
): Promise<AttachmentRow[]> {
  return host.change((draft) =>
    rowsOf(
      changeDesign(draft, id, (design) => {
        const attachments = change(design.attachments)
        const folders = attachments.flatMap(({ path }) => path ?? [])
        const isStyle = design.tabs.some(({ styleId }) => styleId)
        return { ...design, attachments, attachedFolders: isStyle ? folders : design.attachedFolders }
      }),
    ),
  )
}

const designFiles = ['zelvan', 'brsl']

const rowsOf = ({ attachments }: StoredDesign): AttachmentRow[] =>
  attachments
    .filter(({ sent }) => !sent)
    .map(({ id, name, ext, kind, intent, path }) => ({
      id,
      name,
      ext,
      kind,
      intent,
      file: path,
      canEdit: attachmentKindOf(ext) === 'image' || designFiles.includes(ext),
      readable: kind === 'folder' || designFiles.includes(ext) || attachmentKindOf(ext) !== 'file',
    }))

interface Located extends HandedFile {
  /** The address for files of a design; others are shown by their content. */
  readonly address?: string
}

async function locate(host: HostFace, source: AttachmentSource): Promise<Located> {
  if ('path' in source) return host.handedFile(source.path)
  const design = found(host.store.records.designs.get(source.id), 'design')
  const { name, file, path } = found(
    design.attachments.find(({ id }) => id === source.attachmentId),
    'file',
  )
  if (!file) return host.handedFile(found(path, 'file'))
  return {
    name,
    kind: 'file',
    path: host.store.filePath({ design: design.id }, file),
    address: designFile(design.id, file),
  }
}

const shownLines = 12
const shownBytes = 64 * 1024
const shownPictures = 4

async function previewOf({ path, name, kind, address }: Located): Promise<AttachmentPreview | null> {
  if (kind === 'folder') {
    const files = await filesOf(path)
    const pictures = files.filter((file) => attachmentKindOf(extensionOf(file)) === 'image').slice(0, shownPictures)
    return { kind: 'folder', count: files.length, images: await Promise.all(pictures.map(dataAddress)) }
  }
  const type = attachmentKindOf(extensionOf(name))
  if (type === 'image') return { kind: type, image: address ?? (await dataAddress(path)) }
  if (type === 'text') return { kind: type, lines: (await startOf(path)).split(/\r?\n/, shownLines) }
  return type === 'file' ? null : { kind: type }
}

/** The first lines of a text, however long it is. */
async function startOf(path: string): Promise<string> {
  const file = await open(path)
  try {
    const { buffer, bytesRead } = await file.read(Buffer.alloc(shownBytes), 0, shownBytes, 0)
    return buffer.toString('utf8', 0, bytesRead)
  } finally {
    await file.close()
  }
}
