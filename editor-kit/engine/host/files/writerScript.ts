import type { SyncAccessHandle, WorkerFileHandle } from './WorkerFileHandle'

interface WriterMessage {
  readonly open?: true
  readonly uri?: string
  readonly write?: { readonly offset: number; readonly buf: ArrayBuffer; readonly tag: number }
  readonly close?: true
}

/** Runs in a writer worker: holds one file open for writing. It may use nothing from outside itself. */
export function writerScript(): void {
  let handle: SyncAccessHandle | undefined

  const closeHandle = () => {
    const closing = handle
    handle = undefined
    closing?.flush()
    closing?.close()
  }

  const open = async (uri: string) => {
    try {
      closeHandle()
    } catch (error) {
      console.warn('[OPFS Writer] Failed to close previous handle', error)
    }
    const path = uri
      .replace(/^opfs:\/\//, '')
      .split('/')
      .filter(Boolean)
    const name = path.pop() ?? ''
    let folder = await navigator.storage.getDirectory()
    for (const next of path) folder = await folder.getDirectoryHandle(next, { create: true })
    const file = (await folder.getFileHandle(name, { create: true })) as WorkerFileHandle
    handle = await file.createSyncAccessHandle({ mode: 'readwrite' })
    try {
      handle.truncate(0)
    } catch {
      // What is written covers the old content all the same.
    }
  }

  self.onmessage = async ({ data }: MessageEvent<WriterMessage>) => {
    if (data.open && data.uri !== undefined) {
      try {
        await open(data.uri)
        self.postMessage({ ready: true })
      } catch (error) {
        console.error('[OPFS Writer] Failed to open SyncAccessHandle', error)
        handle = undefined
        self.postMessage({ ready: false, error: error instanceof Error ? error.message : String(error) })
      }
    } else if (data.write) {
      const { offset, buf, tag } = data.write
      try {
        if (!handle) throw new Error('OPFS writer handle not initialized')
        const written = handle.write(new Uint8Array(buf), { at: offset })
        // A full disk may take a part and say nothing.
        if (written < buf.byteLength) throw new Error(`Only ${written} of ${buf.byteLength} bytes could be written`)
        self.postMessage({ tag })
      } catch (error) {
        self.postMessage({ tag, error: String(error) })
      }
    } else if (data.close) {
      try {
        closeHandle()
      } catch {
        // The file holds what could be written.
      }
      self.postMessage({ closed: true })
    }
  }
}
