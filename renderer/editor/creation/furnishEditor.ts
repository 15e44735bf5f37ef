import type { SetupId } from 'configurations'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { furnishDock } from '../docks/docks'
import { registerPagePurposeControl } from '../previews/purposes/registerPagePurposeControl'
import { DesignEditorStarter, PhotoEditorStarter } from '../starter'
import { addKitContent } from './addKitContent'

const texts = { 'property.textBackground': 'BG', 'property.backgroundColor.color': 'BG' }

const namesPages: readonly SetupId[] = ['two-sides', 'product-mockup']

/** Turns a new editor into the studio's own: what stands where, and how the canvas behaves. */
export async function furnishEditor(sdk: TrelvoEditorSDK, setup: SetupId): Promise<void> {
  const { engine, feature, ui, i18n } = sdk
  const isPhoto = setup === 'photo-editor'
  await sdk.addPlugin(isPhoto ? new PhotoEditorStarter() : new DesignEditorStarter())
  i18n.setTranslations({ en: texts })
  furnishDock(sdk, setup)
  if (isPhoto) return
  registerPagePurposeControl(sdk)
  await addKitContent(sdk, setup)

  ui.setComponentOrder({ in: 'zv.zelvan.navigation.bar' }, [])
  ui.setComponentOrder({ in: 'zv.zelvan.canvas.bar', at: 'bottom' }, [])
  feature.disable(['zv.zelvan.scene.layout', 'zv.zelvan.page.resize'])

  const settings = {
    'dock/hideLabels': true,
    'page/title/show': false,
    'page/title/showOnSinglePage': true,
    'page/title/appendPageName': namesPages.includes(setup),
    'page/allowCropInteraction': false,
    'mouse/enableScroll': true,
    ...(namesPages.includes(setup) && { 'page/title/showPageTitleTemplate': false }),
    ...(setup === 'product-mockup' && { 'page/dimOutOfPageAreas': false }),
  }
  for (const [key, value] of Object.entries(settings)) engine.editor.setSetting(key, value)
}
