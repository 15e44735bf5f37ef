/*
 * Judges each way of editing by a design's scene, which is read into blocks of its own. A way that
 * doesn't suit stays in the list with its reason, and a problem of null means that it suits.
 */
import { editorSetups, type SetupId, setupFacts } from 'configurations'
import { Blocks, makeScene, type ReadText } from 'platform/engine-module/scene-form'
import type { SetupChoice } from 'renderer/bridge'

/**
 * The type asks for a text for each id, so a new setup without one doesn't compile.
 */
const useWhen: Readonly<Record<SetupId, string>> = {
  'vertical-stack': 'One page, or several that are read from top to bottom',
  filmstrip: 'Posts that people swipe through',
  'slide-deck': 'Slides for a talk',
  'store-listing': 'Screenshots for an app store',
  'horizontal-stack': 'Stories that follow one another',
  'two-sides': 'Print with a front and a back',
  'video-timeline': 'One video with clips and sound',
  'product-mockup': 'A print on a garment',
  'multi-resolution': 'One design in several formats',
  'video-scenes': 'A video made of scenes',
  'photo-editor': 'One picture to improve',
}

/** The ways to edit a design whose file names none, and the one that its pages speak for. */
export function setupOffers(content: ReadText): Pick<SetupChoice, 'setups'> & { readonly suggested: SetupId } {
  // makeScene fills these blocks, so the pages can be counted only after it has run.
  const blocks = new Blocks()
  const isVideo = makeScene(blocks, content).values['scene/mode'] === 'Video'
  const pages = [...blocks.all()].filter(({ type }) => type.name === 'page').length
  const problemOf = (id: SetupId) => {
    // Comes before the page counts, so a video hears that it is one, however many pages it has.
    if (isVideo !== (setupFacts[id].kind === 'film'))
      return isVideo ? 'This design is a video.' : 'This design has no timeline.'
    if (id === 'photo-editor' && pages !== 1) return 'This design has more than one page.'
    // A single page passes, while three don't.
    if (id === 'two-sides' && pages > 2) return 'This design has more than two pages.'
    return null
  }
  return {
    setups: editorSetups.map(({ id, label }) => ({ id, label, useWhen: useWhen[id], problem: problemOf(id) })),
    suggested: isVideo ? 'video-timeline' : 'vertical-stack',
  }
}
