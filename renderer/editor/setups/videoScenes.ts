/*
 * Describes a film of several scenes, one to a page, on top of the setup for a single video. A
 * panel shows all scenes, and a button in the timeline's controls leads back to it.
 */
import { buildStoryClips } from '../setup-scenes/buildStoryClips'
import type { RuledEditor, Setup } from './Setup'
import { keepSceneView, scenesButton, scenesPanel } from './sceneTimeline'
import { applyFilmRules, filmScene, videoTimeline } from './videoTimeline'

const controlsBar = { in: 'zv.zelvan.video.timeline.controls.bar' } as const

/**
 * Takes the place of videoTimeline's own applyRules, so the limit on duplicating pages that is set
 * there does not apply here.
 */
function applyRules(controller: RuledEditor): void {
  applyFilmRules(controller)
  const { ui } = controller.trelvo
  // The film rules set this bar's whole order, so the button can only be put in front afterwards;
  // added earlier, it would be overwritten.
  ui.setComponentOrder(controlsBar, [scenesButton, ...ui.getComponentOrder(controlsBar)])
  keepSceneView(controller.trelvo)
}

export const videoScenes: Setup = {
  ...videoTimeline,
  pagesLieApart: true,
  hidesOtherPages: true,
  namesPages: true,
  panels: [{ id: scenesPanel, title: 'Scenes', position: 'bottom', content: 'scenes' }],
  scene: {
    ...filmScene,
    furnishPage(engine, page, slot) {
      // Slots count from 0 and names from 1, so slot 0 becomes Scene 1.
      engine.block.setName(page, `Scene ${slot + 1}`)
      buildStoryClips(engine, page)
    },
  },
  applyRules,
  buildSample(_engine, _config, addPage) {
    for (let count = 0; count < 2; count++) addPage()
  },
}
