import type { PageRun } from './run'

/**
 * A browser gives no paths for the files that a person hands to the page. Each gets one in the host's inbox at once, while its
 * content is still on the way; whoever sends such a path waits for the content.
 */
export class Inbox {
  private readonly uploads = new Map<string, Promise<string | undefined>>()
  private droppedFolders: readonly string[] = []

  constructor(
    private readonly run: () => PageRun,
    private readonly upload: typeof fetch,
  ) {
    // A dropped folder looks like a file that can't be read; only the drop itself tells.
    window.addEventListener('drop', (event) => this.noteFolders(event), { capture: true })
  }

  filePaths(files: readonly File[]): string[] {
    return files.map((file) =>
      this.droppedFolders.includes(file.name) && !file.type
        ? ''
        : this.put(file, `${crypto.randomUUID()}/${file.name}`),
    )
  }

  /** The path of a chosen folder, which becomes a folder of the inbox. */
  folderPath(files: readonly File[]): string | null {
    const id = crypto.randomUUID()
    const [folder] = files[0]?.webkitRelativePath.split('/') ?? []
    for (const file of files) this.put(file, `${id}/${file.webkitRelativePath}`)
    return folder ? `${this.run().inbox}/${id}/${folder}` : null
  }

  /** Waits for every upload that a payload names. When none of them arrived, the first one's reason is thrown. */
  async settle(payload: unknown): Promise<void> {
    if (this.uploads.size === 0 || payload === undefined) return
    const text = JSON.stringify(payload)
    const named = [...this.uploads].filter(([path]) => text.includes(JSON.stringify(path).slice(1, -1)))
    const failures = await Promise.all(named.map(([, upload]) => upload))
    if (failures.length > 0 && failures.every((failure) => failure !== undefined)) throw new Error(failures[0])
  }

  private put(file: File, place: string): string {
    const { token, inbox } = this.run()
    const path = `${inbox}/${place}`
    const address = `/${token}/inbox/${place.split('/').map(encodeURIComponent).join('/')}`
    const upload = this.upload(address, { method: 'PUT', body: file }).then(
      async (response) => (response.ok ? undefined : (await response.text()) || unreadable(file)),
      () => unreadable(file),
    )
    this.uploads.set(path, upload)
    return path
  }

  private noteFolders({ dataTransfer }: DragEvent): void {
    const entries = [...(dataTransfer?.items ?? [])].map((item) => item.webkitGetAsEntry())
    this.droppedFolders = entries.flatMap((entry) => (entry?.isDirectory ? [entry.name] : []))
  }
}

const unreadable = ({ name }: File) => `${name} can't be read.`
