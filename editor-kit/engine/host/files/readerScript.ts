/*
 * Answers three kinds of message inside a worker: open, read and close. A handle shared by them is
 * set by opening and cleared by closing, and each request gets one answer, with errors sent as
 * text. Reads carry a tag, by which the asking side finds out whose answer it is.
 */
import type { SyncAccessHandle, WorkerFileHandle } from './WorkerFileHandle'

interface ReaderMessage {
  readonly open?: true
  readonly uri?: string
  readonly read?: { readonly offset: number; readonly size: number; readonly tag: number }
  readonly close?: true
}

/** Runs in a reader worker: holds one file open and reads whole stretches of it. It may use nothing from outside itself. */
export function readerScript(): void {
  let handle: SyncAccessHandle | undefined

  const closeHandle = (warning: string) => {
    try {
      handle?.close()
    } catch (error) {
      console.warn(warning, error)
    }
    handle = undefined
  }

  const open = async (uri: string) => {
    closeHandle('[OPFS Worker] Failed to close previous handle')
    // Must split addresses just as opfsFile does, or the worker would open another file than the
    // one whose size was taken.
    const path = uri
      .replace(/^opfs:\/\//, '')
      .split('/')
      .filter(Boolean)
    const name = path.pop() ?? ''
    let folder = await navigator.storage.getDirectory()
    for (const next of path) folder = await folder.getDirectoryHandle(next)
    const file = (await folder.getFileHandle(name)) as WorkerFileHandle
    handle = await file.createSyncAccessHandle({ mode: 'read-only' })
  }

  const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

  self.onmessage = async ({ data }: MessageEvent<ReaderMessage>) => {
    if (data.open && data.uri !== undefined) {
      try {
        await open(data.uri)
        self.postMessage({ ready: true })
      } catch (error) {
        self.postMessage({ ready: false, error: textOf(error) })
      }
    } else if (data.read) {
      const { offset, size, tag } = data.read
      try {
        // Opening takes several steps, so a read sent before the ready answer would end here.
        if (!handle) throw new Error('OPFS handle is not initialized')
        const buf = new ArrayBuffer(size)
        // Near the end of the file fewer bytes come and the rest of the buffer stays zero: a file
        // of 3 bytes gives 3, whatever the size asked for.
        const bytes = handle.read(new Uint8Array(buf), { at: offset })
        self.postMessage({ tag, bytes, buf }, { transfer: [buf] })
      } catch (error) {
        self.postMessage({ tag, error: textOf(error) })
      }
    } else if (data.close) {
      closeHandle('[OPFS Worker] Failed to close handle')
      self.postMessage({ closed: true })
    }
  }
}
