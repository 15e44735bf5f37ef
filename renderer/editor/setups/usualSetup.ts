import { buildSamplePage } from '../setup-scenes/buildSamplePage'
import type { Padding, Setup } from './Setup'

export const around = (left: number, top: number, right = left, bottom = top): Padding => ({ left, top, right, bottom })

/** Around a single page, above the studio's own bar. */
export const pagePadding = around(60, 45, 60, 95)

export const leaves = ['sample-leaf.svg', 'sample-leaf-2.svg']

/** Pages that lie freely on the canvas and are looked at one by one: what holds for a kind of design that says nothing else. */
export const usualSetup: Setup = {
  shows: 'page',
  padding: pagePadding,
  showsRoomForPage: false,
  clipsOutsidePage: true,
  layout: 'Free',
  spacing: 120,
  pagesLieApart: false,
  holdsPage: false,
  hidesOtherPages: false,
  placesPages: false,
  hasTwoSides: false,
  namesPages: false,
  isPresented: false,
  panels: [],
  generates: ['text', 'image'],
  scene: {},
  applyRules() {},
  buildSample(engine, _config, addPage) {
    for (let count = 0; count < 2; count++) buildSamplePage(engine, addPage())
  },
  sampleFiles: leaves,
}

/** Pages that stand beside one another and are seen together. */
export const row = {
  shows: 'stack',
  padding: around(60, 70),
  layout: 'HorizontalStack',
} as const satisfies Partial<Setup>
