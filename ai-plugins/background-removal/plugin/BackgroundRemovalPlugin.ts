import { engineVersion } from 'editor-kit/module'
import { pluginIconSet } from 'editor-kit/ui/design-system'
import type { EditorPlugin, TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { noClearSubject } from '../library/noClearSubject'
import { registerFillProcessing } from '../processing/registerFillProcessing'
import { pluginId } from './identity'
import { type ButtonLocation, registerFillProcessingUI } from './registerFillProcessingUI'
import { type BackgroundRemovalProvider, removeBackgroundFromFill } from './removeBackgroundFromFill'

export interface BackgroundRemovalOptions {
  readonly provider?: BackgroundRemovalProvider
  readonly ui?: { readonly locations?: readonly ButtonLocation[] }
  /** Told of each run, which ends with whether the picture is cut out: until then the editor has to stay. */
  readonly onRun?: (run: Promise<boolean>) => void
}

const iconSet = '@zelvan/plugin/background-removal'

/** Failures are sentences, which stand for themselves where no table has others. */
const germanFailures = {
  [noClearSubject]: 'In diesem Bild hebt sich nichts deutlich vom Hintergrund ab. Es bleibt, wie es ist.',
  'Processing canceled due to timeout': 'Das Bild hat zu lange gebraucht. Es bleibt, wie es ist.',
}

/** A button that cuts the selected picture out, on the person's own machine. */
export const BackgroundRemovalPlugin = ({
  provider = { type: '@zelvan/background-removal' },
  ui = {},
  onRun,
}: BackgroundRemovalOptions = {}): EditorPlugin & { readonly name: string; readonly version: string } => ({
  name: pluginId,
  version: engineVersion,
  initialize({ trelvo }: { readonly trelvo?: TrelvoEditorSDK } = {}) {
    if (!trelvo) return
    trelvo.ui.addIconSet(iconSet, pluginIconSet(iconSet))
    registerFillProcessing(trelvo, pluginId)
    const { translationsKeys } = registerFillProcessingUI(trelvo, {
      pluginId,
      icon: '@zelvan/icons/BGRemove',
      locations: ui.locations ?? [],
      onStart(block) {
        const run = removeBackgroundFromFill(trelvo, block, provider)
        onRun?.(run)
        run.catch(({ message }: Error) => trelvo.ui.showNotification({ type: 'error', message }))
      },
    })
    const texts = Object.fromEntries(Object.values(translationsKeys).map((key) => [key, 'BG Removal']))
    trelvo.i18n.setTranslations({ en: texts, de: germanFailures })
  },
})
