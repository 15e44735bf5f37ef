import { hashOf } from 'editor-kit/ids'

export interface FileEnvironment {
  read(address: string): Promise<Blob>
  createObjectURL(blob: Blob): string
  revokeObjectURL(url: string): void
}

/** Gives files addresses that the engine can load. Equal files share one, so a style that comes again brings nothing new. */
export class SharedFiles {
  private readonly urls = new Map<string, string>()

  constructor(private readonly environment: FileEnvironment) {}

  async load(address: string): Promise<{ readonly url: string; readonly blob: Blob }> {
    const blob = await this.environment.read(address)
    const key = `${blob.type}:${await hashOf(new Uint8Array(await blob.arrayBuffer()))}`
    const url = this.urls.get(key) ?? this.environment.createObjectURL(blob)
    this.urls.set(key, url)
    return { url, blob }
  }

  dispose(): void {
    for (const url of this.urls.values()) this.environment.revokeObjectURL(url)
    this.urls.clear()
  }
}
