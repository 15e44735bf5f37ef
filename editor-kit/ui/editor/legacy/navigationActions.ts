/*
 * Builds the navigation bar's buttons from the former options and registers the actions that tie
 * them to the host's callbacks. For each kind of button that is shown, a helper logs the
 * deprecation, warns of the callbacks concerned, and then runs a function that registers the
 * action and returns the buttons. The actions hold the callbacks as they were at that moment, so
 * replacing one in the configuration takes effect only when the buttons are built again. A missing
 * callback does not remove a button: its action asks for the callback or, when loading, imports
 * from a file.
 */
import type { ActionFunction } from 'editor-kit/module'
import { importSceneFromFile } from 'editor-kit/ui/actions'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  type EditorConfiguration,
  type FormerNavigationAction,
  type HostCallbacks,
  isShown,
  type OrderComponent,
} from 'editor-kit/ui/stores'

type Callback = keyof HostCallbacks
type Button = 'save' | 'export' | 'share' | 'download' | 'load'

export interface LegacyEditor extends EditorObject {
  /** There only for test tools, which alone are told of these options. */
  readonly facade?: { log(message: string, level: 'Warning'): void }
}

const bar = (name: string, more?: object): OrderComponent => ({ id: `zv.zelvan.${name}.navigationBar`, ...more })

const allFormats = ['image/png', 'application/pdf', 'video/mp4']
const exportButtons = {
  'image/png': bar('exportImage', { sceneMode: 'Design' }),
  'application/pdf': bar('exportPDF', { sceneMode: 'Design' }),
  'video/mp4': bar('exportVideo', { sceneMode: 'Video' }),
}

/** The buttons that a configuration asked for. The actions behind them tell the host's callbacks. */
export function legacyNavigationActions(trelvo: LegacyEditor, configuration: EditorConfiguration): OrderComponent[] {
  const { engine, utils } = trelvo
  const { callbacks, featureFlags, ui } = configuration
  const options = ui.elements?.navigation?.action ?? {}
  const { onSave, onExport, onShare, onDownload, onLoad, onLoadArchive } = callbacks

  // The actions take different options. A parameter of type `never` accepts them all, and the cast
  // then fits them to the general action type.
  const register = (id: string, action: (options: never) => unknown) =>
    trelvo.actions.register(id, action as ActionFunction)
  // `make` registers an action as a side effect, so it must run only after the check: a hidden
  // button leaves an action already registered under that id untouched.
  const add = (button: Button, names: readonly Callback[], make: () => readonly OrderComponent[]) => {
    if (!isShown(options[button])) return []
    trelvo.facade?.log(
      `The \`configuration.ui.elements.navigation.action.${button}\` is deprecated. Please use the order API instead.`,
      'Warning',
    )
    warnOfCallbacks(trelvo, configuration, names)
    return make()
  }

  return [
    ...(options.custom ?? []).map(customButton),

    ...add('save', ['onSave'], () => {
      register('saveScene', async () => {
        if (!onSave) return askFor('onSave')
        await onSave(await engine.scene.saveToString())
      })
      return [bar('saveScene')]
    }),

    ...add('export', ['onExport'], () => {
      register('exportDesign', async (asked: Parameters<typeof utils.export>[0]) => {
        if (!onExport) return askFor('onExport')
        const { blobs, options: used } = await utils.export(asked)
        // 'download' saves the first blob only, even if the export gave several, and does nothing
        // when it gave none.
        if (onExport === 'download') return blobs[0] && utils.downloadFile(blobs[0], used.mimeType)
        // `onProgress` concerns the export alone and is kept from the host, which gets
        // `exportedBlocks` under the name `pages`.
        const { exportedBlocks, onProgress: _, ...rest } = used as typeof used & { onProgress?: unknown }
        await onExport(blobs, { ...rest, pages: exportedBlocks } as Parameters<typeof onExport>[1])
      })
      const { export: given } = options
      const formats = typeof given === 'object' ? (given.format ?? []) : allFormats
      // The order of the table decides, not that of the host's list: ['video/mp4', 'image/png']
      // gives the image button before the video button. A format that the table lacks gives no
      // button.
      return Object.entries(exportButtons).flatMap(([format, button]) => (formats.includes(format) ? [button] : []))
    }),

    ...add('share', ['onShare'], () => {
      register('shareScene', async () => {
        if (!onShare) return askFor('onShare')
        await onShare(await engine.scene.saveToString())
      })
      return [bar('shareScene')]
    }),

    ...add('download', ['onDownload'], () => {
      register('exportScene', async ({ format = 'scene' }: { format?: string } = {}) => {
        if (!onDownload) return askFor(format === 'scene' ? 'onDownload' : 'onArchive')
        if (format !== 'scene') return utils.downloadFile(await engine.scene.saveToArchive(), 'application/zip')
        const scene = await engine.scene.saveToString()
        if (onDownload === 'download') await utils.downloadFile(scene, 'text/plain;charset=UTF-8')
        else await onDownload(scene)
      })
      return [bar('exportScene'), ...(featureFlags?.archiveSceneEnabled === true ? [bar('exportArchive')] : [])]
    }),

    ...add('load', ['onLoad', 'onLoadArchive'], () => {
      // Only functions count as loaders here; any other value is treated as if no callback were
      // given.
      const [loadScene, loadArchive] = [onLoad, onLoadArchive].map((load) =>
        typeof load === 'function' ? load : undefined,
      )
      const isCustom = !!loadScene || !!loadArchive
      register('importScene', async ({ format }: { format?: string } = {}) => {
        // With no format and no loader from the host, one import takes scenes and archives alike.
        // Once the host gives a loader the two ways part, and a call without a format means a
        // scene.
        if (!format && !isCustom) return importSceneFromFile(trelvo, '.zelvan,.scene,.zip')
        const isArchive = format === 'archive'
        const load = isArchive ? loadArchive : loadScene
        // Reached when the host gave a loader only for the other kind. With `onLoadArchive` alone,
        // 'archive' calls the host, while a plain call comes here and accepts '.zelvan,.scene'.
        if (!load) return importSceneFromFile(trelvo, isArchive ? '.zelvan,.zip' : '.zelvan,.scene')
        await engine.scene.load(await load())
      })
      // The archive button is needed only when the two ways part, since the single import accepts
      // .zip as well.
      return [bar('importScene'), ...(isCustom ? [bar('importArchive')] : [])]
    }),
  ]
}

/** Only test tools are told of callbacks that were replaced. */
export function warnOfCallbacks(
  { facade }: LegacyEditor,
  { callbacks }: EditorConfiguration,
  names: readonly Callback[],
): void {
  for (const name of names) {
    // A callback that is not set gives no message here; the user hears of it when the action runs.
    if (!callbacks[name]) continue
    facade?.log(`The \`callbacks.${name}\` configuration option is deprecated. Use the OrderAPI instead.`, 'Warning')
  }
}

export const askFor = (callback: string): void => alert(`Please configure the ${callback} callback`)

const icons: Readonly<Record<string, string>> = {
  default: '@zelvan/Image',
  download: '@zelvan/Download',
  upload: '@zelvan/Upload',
  save: '@zelvan/Save',
}

/**
 * The index keeps keys apart when labels agree: 'My Action' in first place becomes
 * `custom-action-my-action-0`. The id is the same for all custom buttons, so the key is what tells
 * them apart. An icon name that the table lacks is passed on unchanged.
 */
const customButton = ({ label, iconName, callback }: FormerNavigationAction, index: number) =>
  bar('action', {
    key: `custom-action-${label}-${index}`.toLowerCase().replaceAll(' ', '-'),
    label,
    icon: icons[iconName] ?? iconName,
    onClick: callback,
  })
