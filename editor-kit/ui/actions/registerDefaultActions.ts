import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { assetLibraryPanelId } from 'editor-kit/ui/frame'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import { assetActions } from './assets/assetActions'
import { createScene, type SceneCreateOptions } from './documents/createScene'
import { fileActions } from './documents/fileActions'
import { pageActions } from './documents/pageActions'
import { videoSupportActions } from './documents/videoSupportActions'
import { editingActions, registerActions } from './registerActions'
import { clipActions } from './timeline/clipActions'
import { playbackActions } from './timeline/playbackActions'
import { timelineActions } from './timeline/timelineActions'

/** Gives an editor its commands. Whoever registers another one under the same id replaces it. */
export function registerDefaultActions(
  editor: EditorObject,
  controller: EngineFacade,
  userInterfaceStore: UserInterfaceStore,
  legacySceneModeChecks = false,
): void {
  const { engine, feature, ui, utils } = editor
  registerActions(engine, {
    ...fileActions(controller, editor),
    ...assetActions(controller, userInterfaceStore),
    addClip: () =>
      ui.openPanel(assetLibraryPanelId, {
        payload: {
          entries: ui.getBackgroundTrackAssetLibraryEntries(),
          applyAssetContext: { clipType: 'clip' },
        },
      }),
    ...videoSupportActions(controller, editor, legacySceneModeChecks),
    'scene.create': (options?: SceneCreateOptions) => createScene(controller, legacySceneModeChecks, options),
    ...editingActions({
      controller,
      isFeatureEnabled: (id) => feature.isEnabled(id, { engine }),
      viewportPadding: () => utils.calculateViewportPadding(),
    }),
    ...playbackActions(controller),
    ...clipActions(controller),
    ...timelineActions(editor, controller.configurationStore),
    ...pageActions(controller),
  })
}
