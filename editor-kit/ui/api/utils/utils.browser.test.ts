/*
 * Checks the helpers for exports, uploads and block names against a real engine and a real
 * interface store, with a made-up facade between them. The facade's export records its options and
 * stays pending until the test finishes it or the abort signal fires, which lets a test look at
 * the dialog in the middle of an export. Dialogs are read from the store and operated by calling
 * their actions directly, without drawing anything.
 */
import type { BlockId } from 'editor-kit/module'
import type { DesignExportOptions, EngineFacade } from 'editor-kit/ui/editor-context'
import { ConfigurationStore, type DialogAction, type DialogSpec, UserInterfaceStore } from 'editor-kit/ui/stores'
import { sharedEngine } from 'editor-kit/ui/testing'
import { createTranslator } from 'editor-kit/ui/translations'
import { expect, test } from 'vitest'
import { UserInterfaceAPI, UtilsAPI } from '..'

/** An editor whose exports end when the test says so. */
async function makeUtils() {
  const engine = await sharedEngine()
  const { scene, block } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const store = new UserInterfaceStore()
  const ui = new UserInterfaceAPI(store, new ConfigurationStore({}), {} as never, { engine } as never, () => {})
  const asked: DesignExportOptions[] = []
  // Replaced by each export with one that settles its own promise. The returned object therefore
  // wraps it in a function: handing out the variable itself would fix this empty first version.
  let finish = (_error?: Error) => {}
  const facade = {
    engine,
    configuration: {},
    log() {},
    i18n: await createTranslator(),
    // No page is ever selected, so image exports have to fall back to the scene's current page.
    getPageManager: () => ({ getSelectedPage: () => undefined }),
    getPrintMarkExportOptions: () => ({ exportPdfWithCropMarks: true, printMarkOffset: 2 }),
    disableAllSoloPlayback() {},
    export(options: DesignExportOptions) {
      asked.push(options)
      return new Promise((resolve, reject) => {
        finish = (error) => (error ? reject(error) : resolve({ blobs: [new Blob()], options }))
        options.abortSignal?.addEventListener('abort', () => reject(new Error('AbortSignal received')))
      })
    },
  } as unknown as EngineFacade
  const utils = new UtilsAPI({ engine, ui } as never, facade, store)
  const dialog = () => store.notices.getCurrentDialog()
  const press = (part: 'actions' | 'cancel') => {
    // A dialog may hold one action or a list of them; flattening treats both alike, and the first
    // one is pressed.
    const [action] = [dialog()?.[part] ?? []].flat() as [DialogAction]
    action.onClick({ id: dialog()!.id })
  }
  return { engine, page, utils, asked, dialog, press, finish: (error?: Error) => finish(error) }
}

const title = (dialog?: DialogSpec) => (typeof dialog?.content === 'object' ? dialog.content.title : dialog?.content)

test('an export tells how far it is and how it ended, also while the person wonders whether to go on', async () => {
  const { engine, utils, asked, dialog, press, finish } = await makeUtils()
  const exported = utils.export()
  // The recorded options are there without waiting, because the code from `export` down to the
  // facade's call runs without an `await`. One added before that call would break this line.
  asked[0]!.onProgress?.(1, 3)
  expect(dialog()).toMatchObject({ type: 'loading', progress: { value: 1, max: 3 } })
  press('actions')
  expect(title(dialog())).toBe('dialog.export.abort.title')
  press('cancel')
  // Going on restores the loading dialog without naming a progress, so the 1 of 3 reported earlier
  // must survive the update.
  expect(dialog()).toMatchObject({ type: 'loading', cancel: undefined, progress: { value: 1, max: 3 } })
  press('actions')
  // The export ends while the question is still open; success has to replace the question and its
  // cancel button.
  finish()
  expect((await exported).options).toMatchObject({ mimeType: 'image/png', exportedBlocks: [engine.scene.get()] })
  expect(dialog()).toMatchObject({ type: 'success', cancel: undefined })
  press('actions')
  expect(dialog()).toBeUndefined()
})

test('an export that is given up closes its dialog; one that fails says why', async () => {
  const { page, utils, asked, dialog, press, finish } = await makeUtils()
  const givenUp = utils.export({ mimeType: 'image/jpeg' })
  expect(asked[0]!.block).toBe(page)
  // The first press only brings up the question, and the second confirms it. The rejection that
  // follows must not bring the closed dialog back.
  press('actions')
  press('actions')
  await expect(givenUp).rejects.toThrow('AbortSignal received')
  expect(dialog()).toBeUndefined()

  const failed = utils.export({ mimeType: 'application/pdf', exportPdfWithCropMarks: false })
  // The caller's `false` wins over the facade's `true`, while the offset the caller left out is
  // filled in from the facade.
  expect(asked[1]).toMatchObject({ exportPdfWithCropMarks: false, printMarkOffset: 2 })
  finish(new Error('Out of memory'))
  await expect(failed).rejects.toThrow('Out of memory')
  expect(dialog()).toMatchObject({
    type: 'error',
    content: { message: ['dialog.export.error.message.1', 'dialog.export.error.message.2'] },
  })
})

test('a drawing that is uploaded has a picture of itself', async () => {
  const { utils } = await makeUtils()
  // An SVG with a size of its own; its thumbnail is expected to be a blob URL.
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"><path d="M0 0h4v4z"/></svg>'
  const { meta } = await utils.localUpload(new File([drawing], 'corner.svg', { type: 'image/svg+xml' }))
  expect(meta?.thumbUri).toMatch(/^blob:/)
})

test('blocks are named by what they are and say', async () => {
  const { engine, page, utils } = await makeUtils()
  const { block, editor } = engine
  const text = (content: string) => {
    const id = block.create('text')
    block.setString(id, 'text/text', content)
    return id
  }
  const graphic = (kind: string) => {
    const id = block.create('graphic')
    block.setKind(id, kind)
    return id
  }
  const named = block.create('graphic')
  block.setMetadata(named, 'fallback-name', ' Logo')
  // The given name keeps its leading space, as trimming only decides whether there is a name.
  // Thirty letters stay whole. In the next text, 29 letters and the joined emoji make 30
  // characters, so the cut falls before the second emoji. A blank text and an unlisted kind fall
  // back to general names.
  const names: [id: BlockId, name: string][] = [
    [page, 'Page'],
    [named, ' Logo'],
    [text(' Two\nlines '), 'Two lines'],
    [text('a'.repeat(30)), 'a'.repeat(30)],
    [text(`${'a'.repeat(29)}👩‍🚀🚀`), `${'a'.repeat(29)}👩‍🚀...`],
    [text(' '), 'Text'],
    [graphic('sticker'), 'Sticker'],
    [graphic('logo'), 'Graphic'],
    [block.create('audio'), 'Audio'],
  ]
  for (const [id, name] of names) expect(utils.generateBlockName(id)).toBe(name)
  // A single page gets its number only with this setting; before it, the same page was plain
  // `Page`.
  editor.setSetting('page/title/showOnSinglePage', true)
  expect(utils.generateBlockName(page)).toBe('Page 1')
})
