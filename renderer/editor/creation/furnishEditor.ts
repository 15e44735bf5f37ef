/*
 * Adds the starter and the content to a new editor, then arranges its docks, bars and settings.
 * The kind of the setup splits the path: a photo editor gets an export button and its own dock and
 * is finished, while the others go on to the page controls and canvas settings.
 */
import { type EditorConfig, setupFacts } from 'configurations'
import { DesignEditorStarter, PhotoEditorStarter } from 'editor-kit/starters'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { furnishDock, furnishPhotoDock } from '../docks/docks'
import { registerPagePurposeControl } from '../previews/purposes/registerPagePurposeControl'
import { setupOf } from '../setups/setupOf'
import { addKitContent } from './addKitContent'

const texts = { 'property.textBackground': 'BG', 'property.backgroundColor.color': 'BG' }

/** Turns a new editor into the studio's own: what stands where, and how the canvas behaves. */
export async function furnishEditor(trelvo: TrelvoEditorSDK, config: Pick<EditorConfig, 'setup'>): Promise<void> {
  const { engine, feature, ui, i18n } = trelvo
  const isPhoto = setupFacts[config.setup].kind === 'photo'
  // Awaited first, so that the texts, orders and settings below are applied to an editor that
  // already has its starter.
  await trelvo.addPlugin(isPhoto ? new PhotoEditorStarter() : new DesignEditorStarter())
  i18n.setTranslations({ en: texts })
  await addKitContent(trelvo, config)
  if (isPhoto) {
    offerPictureExport(trelvo)
    // Nothing below applies to photos, whose navigation bar has to keep its components for the
    // export button.
    return furnishPhotoDock(trelvo)
  }
  const setup = setupOf(config)
  furnishDock(trelvo, setup)
  registerPagePurposeControl(trelvo)

  // An empty order leaves the bar with nothing in it.
  ui.setComponentOrder({ in: 'zv.zelvan.navigation.bar' }, [])
  ui.setComponentOrder({ in: 'zv.zelvan.canvas.bar', at: 'bottom' }, [])
  feature.disable(['zv.zelvan.scene.layout', 'zv.zelvan.page.resize'])

  // The last entry is there only for setups that name their pages. For the others the spread of
  // `false` adds nothing, and the engine keeps its own value.
  const settings = {
    'dock/hideLabels': true,
    'page/title/show': false,
    'page/title/showOnSinglePage': true,
    'page/title/appendPageName': setup.namesPages,
    'page/allowCropInteraction': false,
    'mouse/enableScroll': true,
    ...(setup.namesPages && { 'page/title/showPageTitleTemplate': false }),
  }
  for (const [key, value] of Object.entries(settings)) engine.editor.setSetting(key, value)
}

/** For where the window exports nothing itself. */
function offerPictureExport({ actions, i18n, ui }: TrelvoEditorSDK): void {
  const key = 'actions.export.image'
  i18n.setTranslations({ en: { [key]: 'Export Image' } })
  const bar = { in: 'zv.zelvan.navigation.bar' } as const
  // Setting an order replaces the whole list, so the present components are repeated before the
  // new button.
  ui.setComponentOrder(bar, [
    ...ui.getComponentOrder(bar),
    {
      id: 'zv.zelvan.action.navigationBar',
      key,
      color: 'accent',
      icon: '@zelvan/Image',
      label: key,
      onClick: () => actions.run('exportDesign', { mimeType: 'image/png' }),
    },
  ])
}
