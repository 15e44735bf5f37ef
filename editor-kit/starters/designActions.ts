/*
 * Registers the actions by which designs and files get in and out of the editor. Exports and saved
 * scenes end in a download, imports replace the scene by a file that the person picks, and uploads
 * are checked for size before they are kept locally. The design editor takes all of them, while
 * export and upload can also be registered alone.
 */
import { EngineError } from 'editor-kit/api'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { engineErrorKey } from 'editor-kit/ui/translations'

interface FileFormat {
  readonly format?: 'scene' | 'archive'
}

const sceneType = 'text/plain;charset=UTF-8'

/** Downloads what the person exports. */
export function registerExportDesign({ actions, utils }: TrelvoEditorSDK): void {
  actions.register('exportDesign', async (given?: Parameters<typeof utils.export>[0]) => {
    const { blobs, options } = await utils.export(given)
    // Only the first result is downloaded; an export without any ends without a download.
    if (blobs[0]) await utils.downloadFile(blobs[0], options.mimeType)
  })
}

/** Bytes that a file of a design may have. With a larger one it could never be stored. */
const largestFile = 1024 ** 3

/** The person's files stay in the window until the design is stored. */
export function registerUploads({ actions, i18n, utils }: TrelvoEditorSDK): void {
  // The message is stored under the key of the same code that the error carries, and `args.name`
  // of the error fills in `{{name}}`.
  i18n.setTranslations({ en: { [engineErrorKey(tooLargeCode)]: '{{name}} is larger than 1 GB.' } })
  actions.register('uploadFile', async (file: File, _onProgress: unknown, context?: { readonly group?: string }) => {
    // The check stands before the upload so that a refused file is never taken in. Exactly
    // 1073741824 bytes still pass.
    if (file.size > largestFile) throw tooLarge(file)
    return utils.localUpload(file, context)
  })
}

const tooLargeCode = 'UPLOAD.TOO_LARGE'

const tooLarge = ({ name }: File) =>
  new EngineError({
    code: tooLargeCode,
    category: 'upload',
    message: `${name} is larger than 1 GB.`,
    hint: '',
    args: { name },
    docs: '',
    silent: false,
  })

/** Files go to and come from the person's own disk. */
export function registerDesignEditorActions(trelvo: TrelvoEditorSDK): void {
  const { actions, engine, utils } = trelvo
  const { scene } = engine
  const saveScene = async () => utils.downloadFile(await scene.saveToString(), sceneType)

  actions.register('saveScene', saveScene)
  registerExportDesign(trelvo)
  // This goes through the registered action instead of calling the export itself, so whoever
  // replaces `exportDesign` changes this one, too.
  actions.register('exportImage', () =>
    actions.run('exportDesign', { mimeType: 'image/png', targetWidth: 1080, targetHeight: 1080 }),
  )
  actions.register('exportScene', async ({ format }: FileFormat = {}) => {
    if (format === 'archive') await utils.downloadFile(await scene.saveToArchive(), 'application/zip')
    else await saveScene()
  })
  actions.register('importScene', async ({ format = 'scene' }: FileFormat = {}) => {
    if (format === 'scene') {
      await scene.loadFromString(await utils.loadFile({ accept: '.scene', returnType: 'text' }))
    } else {
      const url = await utils.loadFile({ accept: '.zip', returnType: 'objectURL' })
      try {
        await scene.loadFromArchiveURL(url)
      } finally {
        // The address would hold the archive in memory, so it is given up even when loading fails.
        URL.revokeObjectURL(url)
      }
    }
    // Reached only after a successful load of either kind; a failed one leaves the view where it
    // was.
    await actions.run('zoom.toPage', { page: 'first' })
  })
  registerUploads(trelvo)
}
