import type { AttachmentPick, AttachmentSource } from 'renderer/bridge'
import { countLabel } from '../wording/counts'
import { baseName } from '../wording/names'

type AttachmentKind = 'folder' | 'image' | 'pdf' | 'video' | 'font' | 'text' | 'file'

const extensions: Readonly<Partial<Record<AttachmentKind, readonly string[]>>> = {
  image: ['png', 'jpg', 'jpeg', 'webp', 'gif', 'avif', 'bmp', 'svg'],
  pdf: ['pdf'],
  video: ['mp4', 'm4v', 'mov', 'webm'],
  font: ['otf', 'ttf', 'ttc', 'otc', 'woff', 'woff2'],
  text: ['txt', 'md', 'json', 'csv', 'yaml', 'yml', 'xml', 'html', 'css'],
}

/** For choosing files: those that may be fonts. */
export const fontFiles = extensions.font?.map((ext) => `.${ext}`).join() ?? ''

const kindOfExtension = new Map(
  Object.entries(extensions).flatMap(([kind, list]) => list.map((ext) => [ext, kind as AttachmentKind])),
)

export const attachmentKindOf = (ext: string, folder?: boolean): AttachmentKind =>
  folder ? 'folder' : (kindOfExtension.get(ext.toLowerCase()) ?? 'file')

export const isFontFile = (path: string): boolean => attachmentKindOf(path.split('.').at(-1) ?? '') === 'font'

const kindLabels: Readonly<Partial<Record<string, string>>> = {
  image: 'Image',
  pdf: 'PDF document',
  video: 'Video',
  font: 'Font',
  text: 'Text file',
}

/** What an attachment is, said to a screen reader. */
export function attachmentKindLabel(kind: string, ext: string, count?: number | null): string {
  if (kind === 'folder') return count == null ? 'Folder' : `Folder, ${countLabel(count, 'item')}`
  return kindLabels[kind] ?? (ext ? `${ext.toUpperCase()} file` : 'File')
}

/** Under which previews of an attachment are kept. */
export const attachmentKey = (source: AttachmentSource): string =>
  'path' in source
    ? `path:${source.path}`
    : `${source.id}:${source.attachmentId}:${source.folder ? 'folder' : source.ext}`

const mostPicks = 10

/** Picks for the next message: no path twice, and not more than the host takes. */
export function mergePicks(picks: readonly AttachmentPick[], added: readonly AttachmentPick[]): AttachmentPick[] {
  const merged = [...picks]
  for (const pick of added) if (!merged.some(({ path }) => path === pick.path)) merged.push(pick)
  return merged.slice(0, mostPicks)
}

export interface FailedPick {
  readonly pick: AttachmentPick
  readonly message: string
}

/** One text for all: sentences that already name their file stay, the others are gathered in one. */
export function attachFailureMessage(failed: readonly FailedPick[]): string {
  const namesItself = ({ pick, message }: FailedPick) => message.startsWith(`${baseName(pick.path)} `)
  const unnamed = failed.filter((failure) => !namesItself(failure))
  const list = unnamed.map(({ pick, message }) => `${baseName(pick.path)} (${message})`).join('; ')
  return [
    ...(list ? [`Could not attach ${list}.`] : []),
    ...failed.filter(namesItself).map(({ message }) => message),
  ].join(' ')
}

/** Design files and packs that the window opens when they are dropped on it. */
export const designFilePattern = /\.(?:zelvan|brsl|zelvanpack|brslpack)$/i
