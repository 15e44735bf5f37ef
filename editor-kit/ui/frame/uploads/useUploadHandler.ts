/*
 * Sends a person's files through the editor's `uploadFile` action and keeps the upload dialog's
 * state in step with them. The hook joins that action with the types the host allows, and its
 * handler starts all uploads at once, feeding their progress into a shared tracker. The assets
 * come back only if the whole batch succeeds. The first failure goes to the dialog's state and
 * later ones become notifications, so callers get an empty list instead of an exception.
 */
import type { AssetDefinition } from 'editor-kit/module'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { type UploadHandler, type UploadOptions, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { localizeEngineError, useTranslate } from 'editor-kit/ui/translations'
import { useUploadActions } from './UploadProvider'
import { createUploadProgressTracker } from './uploadProgress'

export interface UploadItem extends UploadOptions {
  readonly file: File
}

/** The types that may be uploaded: those that the host allows, of those that the caller can use. */
export function allowedMimeTypes(setting: string, usable?: readonly string[]): readonly string[] | undefined {
  // Blank parts are dropped, so 'image/png, ,video/mp4' gives two types, not three.
  const allowed = setting
    .split(',')
    .map((type) => type.trim())
    .filter(Boolean)
  // A setting that names no type restricts nothing, and `usable` passes through, even when
  // undefined. With 'image/png,video/mp4' allowed and ['image/png'] usable, just 'image/png' is
  // left; without `usable` both stay.
  return allowed.length === 0 ? usable : allowed.filter((type) => usable?.includes(type) ?? true)
}

/** What stores a file of the person's, where the editor has such an action. */
export function useUploadAction(mimeTypes?: readonly string[]) {
  const { engine, actions } = useEditorSDK()
  const setting = useEngineSelector(engine, ({ editor }) => editor.getSetting('upload/supportedMimeTypes'))
  return {
    action: actions.get('uploadFile') as UploadHandler | undefined,
    supportedMimeTypes: allowedMimeTypes(String(setting ?? ''), mimeTypes),
  }
}

/** Uploads files of the person's. A failure is shown, not thrown; then there are no assets. */
export function useUploadHandler(mimeTypes?: readonly string[]) {
  const { action, supportedMimeTypes } = useUploadAction(mimeTypes)
  const facade = useEngineFacade()
  const { ui } = useEditorSDK()
  const t = useTranslate()
  const { setUpload, setUploadError, setUploadProgress } = useUploadActions()

  const upload = async (items: readonly UploadItem[], isShown: boolean): Promise<readonly AssetDefinition[]> => {
    if (!action || items.length === 0) return []
    const show = (tell: () => void) => isShown && tell()
    show(() => {
      setUpload(items.map(({ file }) => file))
      // Of uploads that went on after another had failed.
      setUploadProgress(undefined)
    })
    const track = createUploadProgressTracker(items.map(({ file }) => file.size))
    // Each upload is handed a promise for the end of the one before it; the first gets one that is
    // already resolved.
    let after: Promise<unknown> = Promise.resolve()
    const uploads = items.map(({ file, ...options }, index) => {
      const onProgress = (percent: number) => show(() => setUploadProgress(track(index, percent)))
      const asset = facade.uploadAsset(file, onProgress, action, { ...options, after })
      // Swallowing the error here lets `after` settle without rejecting for the next upload. The
      // failure itself still reaches `Promise.all` through `asset`.
      after = asset.catch(() => {})
      return asset
    })
    try {
      // Rejects at the first failure while the other uploads go on, so their assets aren't
      // returned.
      const assets = await Promise.all(uploads)
      show(() => {
        setUpload(undefined)
        setUploadProgress(undefined)
      })
      return assets
    } catch (error) {
      show(() => setUploadError(error))
      // Not awaited, since it waits for the slowest upload and the caller should get its empty
      // list at once.
      show(() => void tellOthers(uploads, error))
      return []
    }
  }
  /** The dialog has room for one failure. */
  const tellOthers = async (uploads: readonly Promise<unknown>[], told: unknown) => {
    for (const outcome of await Promise.allSettled(uploads)) {
      // Compared by identity, which skips the very error that the dialog already shows.
      if (outcome.status === 'fulfilled' || outcome.reason === told) continue
      const message = localizeEngineError(outcome.reason, t)?.message ?? t('error.upload')
      ui.showNotification({ type: 'error', message, duration: 'long' })
    }
  }
  return {
    uploadHandler:
      ({ hideUploadModal = false } = {}) =>
      (items: readonly UploadItem[]) =>
        upload(items, !hideUploadModal),
    uploadEnabled: action !== undefined,
    uploadOptions: { supportedMimeTypes },
  }
}
