/*
 * Supplies the default save, export, import and upload commands, put together from the editor's
 * utilities and the engine's scene. Each logs a warning with a snippet that shows how to register
 * a handler under the same id. Most log before they start; `exportDesign` does so after the
 * export, so a failed one leaves no such warning.
 */
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { importSceneFromFile } from './importSceneFromFile'

interface FormatOptions {
  readonly format?: 'scene' | 'archive'
}

type Utilities = EditorObject['utils']

/**
 * Extensions that the file picker accepts, by the requested format.
 */
const accepted = { scene: '.zelvan,.scene', archive: '.zelvan,.zip', any: '.zelvan,.scene,.zip' }
const sceneFile = 'text/plain;charset=UTF-8'

/** What the editor does with files until its host does something better, which each of these recommends. */
export function fileActions(facade: EngineFacade, trelvo: EditorObject) {
  const { engine, utils } = trelvo
  const { actions, scene } = engine

  // `limits` adds sentences about a single strategy before the advice. The pattern picks the
  // article by the first letter: "an export handler", but "a save handler".
  const recommendHandler = (id: string, strategy: string, kind: string, ...limits: string[]) =>
    facade.log(
      [
        `You are currently using the ${strategy}`,
        'This strategy is meant for quick testing and development purposes.',
        ...limits,
        `To set up a proper ${kind} workflow, please use the actions API to register ${/^[aeiou]/.test(kind) ? 'an' : 'a'} ${kind} handler.`,
        '',
        `trelvo.actions.register('${id}', async (...given) => {`,
        '  // Your own handler',
        '});',
      ].join('\n'),
      'Warning',
    )

  return {
    async saveScene() {
      recommendHandler('saveScene', 'default save strategy, which will download the scene file.', 'save')
      await utils.downloadFile(await scene.saveToString(), sceneFile)
    },

    async exportDesign(options: Parameters<Utilities['export']>[0]) {
      // `used` holds the options that the export gives back, and the download takes its MIME type
      // from there instead of from the caller's options.
      const { blobs, options: used } = await utils.export(options)
      recommendHandler('exportDesign', 'default export strategy, which will download the exported file.', 'export')
      // Just the first blob is downloaded; an empty result downloads nothing.
      if (blobs[0]) await utils.downloadFile(blobs[0], used.mimeType)
    },

    async importScene({ format }: FormatOptions = {}) {
      recommendHandler(
        'importScene',
        'default import strategy, which will open a file picker to select a scene file.',
        'import',
      )
      // A format outside the type, which an untyped caller can pass, finds no entry and accepts
      // any of the files. When the import rejects, the zoom below doesn't run.
      await importSceneFromFile(trelvo, accepted[format ?? 'any'] ?? accepted.any)
      await actions.run('zoom.toPage', { page: 'first' })
    },

    async exportScene({ format }: FormatOptions = {}) {
      recommendHandler('exportScene', 'default export strategy, which will download the exported scene file.', 'export')
      // Without a format, the export is a scene file, just as with "scene".
      if (format === 'archive') await utils.downloadFile(await scene.saveToArchive(), 'application/zip')
      else await utils.downloadFile(await scene.saveToString(), sceneFile)
    },

    // The second parameter isn't used here; it keeps `context` in third place.
    uploadFile(file: File, _onProgress?: unknown, context?: Parameters<Utilities['localUpload']>[1]) {
      recommendHandler(
        'uploadFile',
        'local upload strategy, which will save the files temporarily in memory.',
        'upload',
        'Scenes with local uploads will not work when shared across instances.',
      )
      return utils.localUpload(file, context)
    },
  }
}
