import { randomBytes } from 'node:crypto'
import { createWriteStream } from 'node:fs'
import { mkdir, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { upTo } from './requests'

const extensions = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/avif': 'avif',
  'video/mp4': 'mp4',
  'audio/wav': 'wav',
  'audio/mpeg': 'mp3',
} as const

export interface GeneratedFile {
  readonly type: keyof typeof extensions
  readonly bytes: Uint8Array
}

const base = 'brisel://gateway/'
const fileName = /^[\da-f]{32}\.[a-z\d]+$/
const largestFile = 1024 ** 3

/** What was generated and what was handed in, kept while the gateway runs. */
export class GatewayFiles {
  private emptied: Promise<unknown> | undefined
  /** Names of files that somebody may put. */
  private readonly granted = new Set<string>()

  constructor(readonly folder: string) {}

  /** Keeps a file and gives its address. */
  async keep({ type, bytes }: GeneratedFile): Promise<string> {
    const name = newName(type)
    await this.ready()
    await writeFile(join(this.folder, name), bytes)
    return `${base}files/${name}`
  }

  /** Permits one upload: where it goes, and where the file is afterwards. */
  grant(type: string): { readonly upload_url: string; readonly asset_url: string } {
    const name = newName(type)
    this.granted.add(name)
    return { upload_url: `${base}uploads/${name}`, asset_url: `${base}files/${name}` }
  }

  /** Takes a file that was granted, and says whether it was. */
  async take(name: string, content: Readable): Promise<boolean> {
    if (!this.granted.delete(name)) return false
    await this.ready()
    const draft = join(this.folder, `${name}.part`)
    try {
      await pipeline(upTo(largestFile, content), createWriteStream(draft))
      await rename(draft, join(this.folder, name))
      return true
    } catch (error) {
      await rm(draft, { force: true })
      throw error
    }
  }

  /** Where a file lies on the disk, by its address or its name alone. */
  path(address: string): string | undefined {
    const name = address.replace(`${base}files/`, '')
    return fileName.test(name) ? join(this.folder, name) : undefined
  }

  /** The file behind an address that a generation's input names. Nothing is ever fetched from elsewhere. */
  async read(address: string): Promise<Uint8Array | undefined> {
    const [, embedded] = /^data:[^,]*;base64,(.*)$/s.exec(address) ?? []
    if (embedded !== undefined) return Buffer.from(embedded, 'base64')
    const path = this.path(address)
    return path === undefined ? undefined : readFile(path).catch(() => undefined)
  }

  /** An earlier run may have left its files. */
  private ready(): Promise<unknown> {
    this.emptied ??= rm(this.folder, { recursive: true, force: true }).then(() =>
      mkdir(this.folder, { recursive: true }),
    )
    return this.emptied
  }
}

const newName = (type: string) =>
  `${randomBytes(16).toString('hex')}.${extensions[type as GeneratedFile['type']] ?? 'bin'}`
