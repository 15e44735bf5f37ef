/*
 * Describes a film on one page with a timeline, and holds the parts that films of several scenes
 * build on. The scene functions name and fill a page and maintain its canvas background, while
 * applyFilmRules switches on the kit's video features and arranges the controls. The limit on
 * duplicating pages is added by videoTimeline alone.
 */
import { buildStoryClips } from '../setup-scenes/buildStoryClips'
import { maintainCanvasBackground, watchCanvasBackgrounds } from '../setup-scenes/canvasBackground'
import { also, selectedPages } from './pageRules'
import type { RuledEditor, Setup, SetupScene } from './Setup'
import { usualSetup } from './usualSetup'

/** What lies on a film's pages lasts as long as they do. */
export const filmScene = {
  furnishPage(engine, page) {
    engine.block.setName(page, 'Video')
    buildStoryClips(engine, page)
  },
  refresh(engine, pages) {
    for (const page of pages) maintainCanvasBackground(engine, page)
  },
  // Pages and state are handed over as functions, so that they can be read as they are at the time
  // and not as they were when the watching began.
  watch: (controller) =>
    watchCanvasBackgrounds(
      controller.engine,
      () => controller.pages(),
      () => controller.reloading || controller.renderingThumbnail,
    ),
} satisfies SetupScene

const filmFeatures = [
  'video',
  'video.timeline',
  'video.timeline.controls.bar',
  'animations',
  'transitions',
  'fill.video',
  'volume',
  'playbackSpeed',
]
/**
 * A tilde stands for a spacer; the other names get the timeline's prefix when the order is set.
 */
const timelineControls = ['split', '~', 'playbackInfo', 'playPause', 'loop', '~', 'zoom', 'toggle']
const inspectorBar = { in: 'zv.zelvan.inspector.bar', when: { editMode: 'Transform' } } as const
const transitions = 'zv.zelvan.transitions.inspectorBar'

export function applyFilmRules({ trelvo: { ui, feature, engine } }: RuledEditor): void {
  ui.setView('default')
  engine.editor.setSetting('timeline/trackVisibility', 'all')
  feature.enable(filmFeatures.map((name) => `zv.zelvan.${name}`))
  feature.disable(['zv.zelvan.page.add', 'zv.zelvan.page.move'])
  // Inserted only if the bar lacks it, so that applying the rules again adds no second one.
  if (!ui.getComponentOrder(inspectorBar).some(({ id }) => id === transitions))
    ui.insertOrderComponent(inspectorBar, transitions)
  // This replaces the order of the whole bar, so whatever else is to stand in it must be added
  // afterwards.
  ui.setComponentOrder(
    { in: 'zv.zelvan.video.timeline.controls.bar' },
    timelineControls.map((name) => (name === '~' ? 'zv.zelvan.spacer' : `zv.zelvan.video.timeline.${name}`)),
  )
}

export const videoTimeline: Setup = {
  ...usualSetup,
  clipsOutsidePage: false,
  generates: ['text', 'image', 'video', 'speech'],
  scene: filmScene,
  applyRules(controller) {
    applyFilmRules(controller)
    // A copy would lie over it.
    controller.trelvo.feature.set(
      'zv.zelvan.duplicate',
      also(() => selectedPages(controller) === 0),
    )
  },
  buildSample(_engine, _config, addPage) {
    addPage()
  },
}
