/*
 * Applies a configuration in former terms to an existing editor, one area after the other:
 * library, navigation bar, callbacks, language and interface. The navigation buttons are built in
 * a module of their own and only placed here, whereas the callbacks for uploads and unsupported
 * browsers are registered directly as actions. No state is kept between calls; each works from the
 * editor and configuration it is given.
 */
import type { ActionFunction } from 'editor-kit/module'
import type { EditorConfiguration } from 'editor-kit/ui/stores'
import { isShown } from 'editor-kit/ui/stores'
import { applyInterfaceOptions } from './interfaceOptions'
import { applyLibraryOptions } from './libraryOptions'
import { askFor, type LegacyEditor, legacyNavigationActions, warnOfCallbacks } from './navigationActions'

/** Does what a configuration says in former terms, by today's API. A host may ask for it again after a reset. */
export function reapplyLegacyUserConfiguration(trelvo: LegacyEditor, configuration: EditorConfiguration): void {
  applyLibraryOptions(trelvo, configuration)
  arrangeNavigation(trelvo, configuration)
  registerCallbacks(trelvo, configuration)
  const { locale, i18n } = configuration
  if (locale !== 'en') trelvo.i18n.setLocale(locale)
  if (Object.keys(i18n).length > 0) trelvo.i18n.setTranslations(i18n)
  applyInterfaceOptions(trelvo, configuration)
}

function arrangeNavigation(trelvo: LegacyEditor, configuration: EditorConfiguration): void {
  const { action, position } = configuration.ui.elements?.navigation ?? {}
  const insert = (at: 'start' | 'end', component: Parameters<typeof trelvo.ui.insertOrderComponent>[1]) =>
    trelvo.ui.insertOrderComponent({ in: 'zv.zelvan.navigation.bar', position: at }, component)
  const insertWay = (name: 'back' | 'close', callback: 'onBack' | 'onClose', at: 'start' | 'end') => {
    if (!isShown(action?.[name])) return
    warnOfCallbacks(trelvo, configuration, [callback])
    // A button without a callback is still inserted, and a click on it names the callback that the
    // host has to configure.
    const onClick = configuration.callbacks[callback] ?? (() => askFor(callback))
    insert(at, { id: `zv.zelvan.${name}.navigationBar`, onClick })
  }

  insertWay('back', 'onBack', 'start')
  const children = legacyNavigationActions(trelvo, configuration)
  // This group and the close button both ask for the 'end' of the bar, so the order of the calls
  // matters. An empty group is not inserted at all.
  if (children.length > 0) insert('end', { id: 'zv.zelvan.actions.navigationBar', children })
  insertWay('close', 'onClose', 'end')
  if (position) trelvo.ui.setNavigationBarPosition(position)
}

function registerCallbacks({ actions, engine, utils }: LegacyEditor, { callbacks }: EditorConfiguration): void {
  const { onUpload, onUnsupportedBrowser } = callbacks
  const register = (id: string, action: unknown) => actions.register(id, action as ActionFunction)
  if (onUpload === 'local') {
    // Progress is not passed on, as `localUpload` is given just the file and the context.
    register('uploadFile', (file: File, _onProgress: unknown, context?: Parameters<typeof utils.localUpload>[1]) =>
      utils.localUpload(file, context),
    )
  } else if (typeof onUpload === 'function') register('uploadFile', onUpload)
  else if (onUpload) {
    register('uploadFile', onUpload.callback)
    const { supportedMimeTypes } = onUpload
    // The setting holds one string: ['image/png', 'image/jpeg'] is stored as
    // `image/png,image/jpeg`, which the upload check splits at the commas again. Without a list
    // the setting keeps its value.
    if (Array.isArray(supportedMimeTypes))
      engine.editor.setSetting('upload/supportedMimeTypes', supportedMimeTypes.join(','))
  }
  if (onUnsupportedBrowser) register('onUnsupportedBrowser', onUnsupportedBrowser)
}
