import { readFile, stat } from 'node:fs/promises'
import { basename, extname, join } from 'node:path'
import { isSafeName } from 'basics/words'
import { fileInside } from '../server/access/fileInside'
import type { TakenFile } from '../server/files/takeInFile'
import { found } from '../store/Draft'
import { copyDurably, writeDurably } from '../store/durableFiles'
import type { Store } from '../store/Store'

/** The files of one style, which keep readable names, since its document says them. */
export class StyleFolder {
  private readonly path: string

  constructor(store: Store, styleId: string) {
    this.path = store.filesFolder({ style: styleId })
  }

  async read(file: string): Promise<Buffer> {
    const path = await fileInside(this.path, file.split('/').map(encodeURIComponent).join('/'))
    return readFile(found(path, 'file'))
  }

  /** Keeps a copy of a file and gives its path in the style. */
  async adopt(source: string, folder: string, name = basename(source)): Promise<string> {
    return this.take({ name, content: source }, folder)
  }

  /** The same for a file that was taken in, which may have another content than the one on the disk. */
  async take({ name, content }: TakenFile, folder: string): Promise<string> {
    const file = await this.freePath(folder, name)
    const path = join(this.path, file)
    await (typeof content === 'string' ? copyDurably(content, path) : writeDurably(path, content))
    return file
  }

  /** Keeps new content under a free name, and gives its path in the style. */
  async add(folder: string, name: string, content: Uint8Array): Promise<string> {
    const file = await this.freePath(folder, name)
    await writeDurably(join(this.path, file), content)
    return file
  }

  /** Keeps a file that is the same wherever it has this name. */
  async keep(file: string, content: () => Promise<Buffer>): Promise<string> {
    const path = join(this.path, file)
    if (!(await exists(path))) await writeDurably(path, await content())
    return file
  }

  /** "logo.svg", then "logo-2.svg" and so on. */
  private async freePath(folder: string, name: string): Promise<string> {
    const ending = extname(name)
    const stem = name.slice(0, name.length - ending.length)
    const safe = isSafeName(stem) ? stem : 'file'
    for (let count = 1; ; count++) {
      const file = `${folder}/${safe}${count === 1 ? '' : `-${count}`}${ending.toLowerCase()}`
      if (!(await exists(join(this.path, file)))) return file
    }
  }
}

const exists = (path: string) =>
  stat(path).then(
    () => true,
    () => false,
  )
