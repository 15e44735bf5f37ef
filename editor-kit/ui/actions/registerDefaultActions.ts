/*
 * Joins the command groups of the editor into one table and registers it with the engine in a
 * single call. Each group gets just the parts of the editor it works with, and the flag for legacy
 * scene modes goes to the video checks and to scene creation.
 */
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
  trelvo: EditorObject,
  facade: EngineFacade,
  userInterfaceStore: UserInterfaceStore,
  legacySceneModeChecks = false,
): void {
  const { engine, feature, ui, utils } = trelvo
  // The whole table is built before anything is registered. That lets `videoSupportActions` still
  // find the engine's own checks, and if it throws because they are missing, none of these
  // commands is registered.
  registerActions(engine, {
    ...fileActions(facade, trelvo),
    ...assetActions(facade, userInterfaceStore),
    // Adds nothing itself: it opens the library with the background track's entries and passes on
    // that a chosen asset is to become a clip.
    addClip: () =>
      ui.openPanel(assetLibraryPanelId, {
        payload: {
          entries: ui.getBackgroundTrackAssetLibraryEntries(),
          applyAssetContext: { clipType: 'clip' },
        },
      }),
    ...videoSupportActions(facade, trelvo, legacySceneModeChecks),
    'scene.create': (options?: SceneCreateOptions) => createScene(facade, legacySceneModeChecks, options),
    ...editingActions({
      facade,
      // Asked anew on each call, so a feature that is switched later is noticed.
      isFeatureEnabled: (id) => feature.isEnabled(id, { engine }),
      viewportPadding: () => utils.calculateViewportPadding(),
    }),
    ...playbackActions(facade),
    ...clipActions(facade),
    ...timelineActions(trelvo, facade.configurationStore),
    ...pageActions(facade),
  })
}
