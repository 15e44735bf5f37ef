import type { EditorObject } from 'editor-kit/ui/editor-context'
import { createFileUri } from 'editor-kit/ui/files'

/** Shorter imports show no dialog. */
const patienceMs = 300
const storedUploads = 'opfs://trelvo/uploads/'

/**
 * Lets the person pick a scene or an archive, and opens it. A failure is shown, and passed on; so is that the person gave up. The
 * open scene stays until the new one is read whole.
 */
export async function importSceneFromFile(
  { engine, utils }: Pick<EditorObject, 'engine' | 'utils'>,
  accept: string,
): Promise<void> {
  const file = await utils.loadFile({ accept, returnType: 'File' })
  const givingUp = new AbortController()
  const { signal } = givingUp
  let percent: number | undefined
  let dialog: ReturnType<typeof utils.showLoadingDialog> | undefined
  const progress = () => (percent === undefined ? 'indeterminate' : { value: percent, max: 100 })
  const showDialog = () => {
    dialog ??= utils.showLoadingDialog({
      title: 'dialog.import.title',
      message: 'dialog.import.message',
      progress: progress(),
      onAbort() {
        givingUp.abort()
        dialog?.close()
      },
    })
    return dialog
  }
  const report = (reached: number) => {
    if (reached === percent) return
    percent = reached
    dialog?.updateProgress(progress())
  }

  const timer = setTimeout(showDialog, patienceMs)
  try {
    const address = await createFileUri(engine, file, (read) => report(Math.floor(read / 2)))
    try {
      signal.throwIfAborted()
      await engine.scene.load(address, {
        abortSignal: signal,
        onProgress: (loaded) => report(50 + Math.floor(loaded / 2)),
      })
    } finally {
      await release(address)
    }
    dialog?.close()
  } catch (error) {
    if (!signal.aborted)
      showDialog().showError({ title: 'dialog.import.error.title', message: 'dialog.import.error.message' })
    throw error
  } finally {
    clearTimeout(timer)
  }
}

/** The scene holds everything now. A copy that stays behind goes with the next sweep. */
async function release(address: string): Promise<void> {
  URL.revokeObjectURL(address)
  if (!address.startsWith(storedUploads)) return
  try {
    const root = await navigator.storage.getDirectory()
    const uploads = await (await root.getDirectoryHandle('trelvo')).getDirectoryHandle('uploads')
    await uploads.removeEntry(address.slice(storedUploads.length))
  } catch {}
}
