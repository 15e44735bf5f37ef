import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'

// A film of several scenes shows either all of them or the timeline of one.

const stateKey = 'brisel.scenes.timeline'
const timeline = 'zv.zelvan.video.timeline'
export const scenesPanel = 'brisel.pages'
export const scenesButton = 'brisel.scenes.back'

const isTimelineOpen = ({ ui }: TrelvoEditorSDK) => ui.experimental.getGlobalStateValue(stateKey, false)

/** To be called whenever the features of an editor have been switched on. */
export function keepSceneView(trelvo: TrelvoEditorSDK): void {
  trelvo.ui.registerComponent(scenesButton, ({ builder }: BuilderRenderContext) =>
    builder.Button('back-to-scenes', {
      label: 'Back to scenes',
      onClick: () => showAllScenes(trelvo),
    }),
  )
  if (!isTimelineOpen(trelvo)) trelvo.feature.disable(timeline)
}

/** Of the scene that is looked at. The first time only its bar is seen, as in films of one scene. */
export function showSceneTimeline({ actions, feature, ui }: TrelvoEditorSDK): void {
  const wasSeen = ui.experimental.getGlobalStateValue<boolean>(stateKey) !== undefined
  ui.experimental.setGlobalStateValue(stateKey, true)
  ui.closePanel(scenesPanel)
  feature.enable(timeline)
  if (!wasSeen) actions.run('timeline.collapse').catch(() => {})
}

function showAllScenes({ ui, feature, engine: { block, scene } }: TrelvoEditorSDK): void {
  ui.experimental.setGlobalStateValue(stateKey, false)
  for (const page of scene.getPages()) block.setPlaying(page, false)
  feature.disable(timeline)
  ui.openPanel(scenesPanel, { closableByUser: false })
}
