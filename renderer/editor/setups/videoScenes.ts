import { buildStoryClips } from '../setup-scenes/buildStoryClips'
import type { Setup } from './Setup'
import { filmScene, videoTimeline } from './videoTimeline'

export const videoScenes: Setup = {
  ...videoTimeline,
  pagesLieApart: true,
  namesPages: true,
  panels: [{ id: 'brisel.pages', title: 'Scenes', position: 'bottom', content: 'scenes' }],
  scene: {
    ...filmScene,
    furnishPage(engine, page, slot) {
      engine.block.setName(page, `Scene ${slot + 1}`)
      buildStoryClips(engine, page)
    },
  },
  buildSample(_engine, _config, addPage) {
    for (let count = 0; count < 2; count++) addPage()
  },
}
