import { messageOf } from 'basics/words'
import type { PageRun } from './run'

/** After which the window knows that its host is gone. */
const noticeMs = 200

/**
 * A browser gives no paths for the files that a person hands to the page. Each gets one in the host's inbox at once, while its
 * content is still on the way; whoever sends such a path waits for the content.
 */
export class Inbox {
  /** By the folder of the inbox that each file, or each chosen folder, has for itself. */
  private readonly uploads: { readonly id: string; readonly arrival: Promise<string | undefined> }[] = []
  private droppedFolders: readonly string[] = []

  constructor(
    private readonly run: () => PageRun,
    private readonly upload: typeof fetch,
    /** Fails with a sentence where the host stays away. */
    private readonly hostIsThere: () => Promise<void>,
  ) {
    // A dropped folder looks like a file that can't be read; only the drop itself tells.
    window.addEventListener('drop', (event) => this.noteFolders(event), { capture: true })
  }

  filePaths(files: readonly File[]): string[] {
    return files.map((file) =>
      this.droppedFolders.includes(file.name) && !file.type ? '' : this.put(file, crypto.randomUUID()),
    )
  }

  /** The path of a chosen folder, which becomes a folder of the inbox. */
  folderPath(files: readonly File[]): string | null {
    const id = crypto.randomUUID()
    const [folder] = files[0]?.webkitRelativePath.split('/') ?? []
    for (const file of files) this.put(file, id, file.webkitRelativePath)
    return folder ? `${this.run().inbox}/${id}/${folder}` : null
  }

  /** Waits for every upload that a payload names. When none of them arrived, the first one's reason is thrown. */
  async settle(payload: unknown): Promise<void> {
    if (this.uploads.length === 0 || payload === undefined) return
    const text = JSON.stringify(payload)
    // A chosen folder is named by its own path, and all its files have to be there.
    const named = this.uploads.filter(({ id }) => text.includes(id))
    const failures = await Promise.all(named.map(({ arrival }) => arrival))
    if (failures.length > 0 && failures.every((failure) => failure !== undefined)) throw new Error(failures[0])
  }

  private put(file: File, id: string, path = file.name): string {
    const place = `${id}/${path}`
    this.uploads.push({ id, arrival: this.send(file, place) })
    return `${this.run().inbox}/${place}`
  }

  /** Gives the reason if the file doesn't arrive. A host that restarts gets it once it is back. */
  private async send(file: File, place: string, isSecondTry = false): Promise<string | undefined> {
    try {
      await this.hostIsThere()
    } catch (error) {
      return messageOf(error)
    }
    const address = `/${this.run().token}/inbox/${place.split('/').map(encodeURIComponent).join('/')}`
    const response = await this.upload(address, { method: 'PUT', body: file }).catch(() => undefined)
    if (response?.ok) return undefined
    // Nobody answers, or another run that doesn't know this address.
    const isHostGone = !response || response.status === 404
    if (!isHostGone || isSecondTry) return (await response?.text()) || unreadable(file)
    await new Promise((resolve) => setTimeout(resolve, noticeMs))
    return this.send(file, place, true)
  }

  private noteFolders({ dataTransfer }: DragEvent): void {
    const entries = [...(dataTransfer?.items ?? [])].map((item) => item.webkitGetAsEntry())
    this.droppedFolders = entries.flatMap((entry) => (entry?.isDirectory ? [entry.name] : []))
  }
}

const unreadable = ({ name }: File) => `${name} can't be read.`
