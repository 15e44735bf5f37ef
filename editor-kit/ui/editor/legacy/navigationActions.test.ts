/*
 * Checks which buttons a former navigation configuration gives and what the actions behind them
 * do. The stub editor keeps registered actions in a map by id, so a test asks for the buttons
 * first and then runs the actions by hand. That map outlives the single test: a later registration
 * under the same id replaces the earlier one, together with the callbacks it holds.
 */
import type { EditorConfiguration, FormerElementOptions, HostCallbacks } from 'editor-kit/ui/stores'
import { afterEach, expect, test, vi } from 'vitest'
import { type LegacyEditor, legacyNavigationActions } from './navigationActions'

type Actions = NonNullable<FormerElementOptions['navigation']>['action']

const blob = new Blob()
const pages = [blob, new Blob()]
const registered = new Map<string, (options?: object) => unknown>()
const download = vi.fn()
const load = vi.fn()
const trelvo = {
  engine: { scene: { saveToString: async () => 'scene', saveToArchive: async () => blob, load } },
  actions: { register: (id: string, action: () => unknown) => registered.set(id, action) },
  utils: {
    downloadFile: download,
    // Echoes the options it was asked with, so a test can see which of them the action passes on
    // to the host.
    export: async (options: object) => ({ blobs: pages, options: { ...options, exportedBlocks: [7] } }),
  },
} as unknown as LegacyEditor

afterEach(() => {
  // Forgets the recorded calls of `download` and `load`; the actions in `registered` stay.
  vi.clearAllMocks()
  vi.unstubAllGlobals()
})

function ask(action: Actions, callbacks: HostCallbacks = {}, featureFlags = {}) {
  const configuration = { ui: { elements: { navigation: { action } } }, callbacks, featureFlags }
  return legacyNavigationActions(trelvo, configuration as unknown as EditorConfiguration)
}

test.each<[Actions, string[]]>([
  [{ save: { show: false } }, []],
  [{ save: {}, share: true }, ['saveScene', 'shareScene']],
  [{ export: true }, ['exportImage', 'exportPDF', 'exportVideo']],
  [{ export: { format: ['application/pdf'] } }, ['exportPDF']],
  [{ download: true, load: true }, ['exportScene', 'exportArchive', 'importScene']],
])('%j gives the buttons %j', (action, names) => {
  // The flag is on for all rows, which is why `download` gives an archive button beside the scene
  // button.
  const ids = ask(action, {}, { archiveSceneEnabled: true }).map(({ id }) => id)
  expect(ids).toEqual(names.map((name) => `zv.zelvan.${name}.navigationBar`))
})

test('buttons of the host keep their order and look', () => {
  const callback = () => {}
  expect(ask({ custom: [{ label: 'My Action', iconName: 'download', callback }] })).toEqual([
    {
      id: 'zv.zelvan.action.navigationBar',
      key: 'custom-action-my-action-0',
      label: 'My Action',
      icon: '@zelvan/Download',
      onClick: callback,
    },
  ])
})

test('the actions behind the buttons tell the host, who is reminded of missing callbacks', async () => {
  const alert = vi.fn()
  vi.stubGlobal('alert', alert)
  const onExport = vi.fn()
  // `onSave` is left out on purpose: the save button is still made, and its action has to raise
  // the alert.
  ask(
    { save: true, export: true, download: true, load: true },
    { onExport, onDownload: 'download', onLoad: () => 'stored:1' },
  )
  const run = (id: string, options?: object) => registered.get(id)!(options)

  await run('saveScene')
  expect(alert).toHaveBeenCalledWith('Please configure the onSave callback')
  await run('exportDesign', { mimeType: 'image/png', onProgress() {} })
  // `onProgress` is gone, and the exported blocks arrive under the name `pages`.
  expect(onExport).toHaveBeenCalledWith(pages, { mimeType: 'image/png', pages: [7] })
  // Replaces `exportDesign` alone, as no other button is asked for. The `exportScene` and
  // `importScene` run below still hold the callbacks of the first call.
  ask({ export: true }, { onExport: 'download' })
  await run('exportDesign', { mimeType: 'image/png' })
  await run('exportScene')
  await run('exportScene', { format: 'archive' })
  expect(download.mock.calls).toEqual([
    [blob, 'image/png'],
    ['scene', 'text/plain;charset=UTF-8'],
    [blob, 'application/zip'],
  ])
  // No format is given, so the host's `onLoad` supplies what the scene loads.
  await run('importScene')
  expect(load).toHaveBeenCalledWith('stored:1')
})
