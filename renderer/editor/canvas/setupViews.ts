import type { SetupId } from 'configurations'

/** Screen pixels that stay free around what is fitted. */
export interface Padding {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

interface SetupView {
  /** What a person sees at first: one page, the row of pages, or all that lies on the canvas. */
  readonly shows: 'page' | 'stack' | 'scene'
  readonly padding: Padding
  /** What reaches outside the pages can be hidden. */
  readonly clipsOutsidePage: boolean
  /** The pages lie so far apart that whoever moves away from one would find nothing. */
  readonly staysAtPage?: true
}

const around = (left: number, top: number, right = left, bottom = top): Padding => ({ left, top, right, bottom })

export const pagePadding = around(60, 45, 60, 95)

const onePage = { shows: 'page', padding: pagePadding } as const
const row = { shows: 'stack', padding: around(60, 70) } as const

export const setupViews: Readonly<Record<SetupId, SetupView>> = {
  'vertical-stack': { ...onePage, clipsOutsidePage: true },
  filmstrip: { shows: 'page', padding: around(60, 70), clipsOutsidePage: true, staysAtPage: true },
  'slide-deck': { ...onePage, clipsOutsidePage: true, staysAtPage: true },
  'store-listing': { ...row, clipsOutsidePage: false },
  'horizontal-stack': { ...row, clipsOutsidePage: true },
  'two-sides': { ...row, clipsOutsidePage: true },
  'video-timeline': { ...onePage, clipsOutsidePage: false },
  'product-mockup': { shows: 'page', padding: around(60, 50, 60, 70), clipsOutsidePage: false },
  'multi-resolution': { shows: 'scene', padding: around(70, 70, 70, 90), clipsOutsidePage: true },
  'video-scenes': { ...onePage, clipsOutsidePage: false, staysAtPage: true },
  'photo-editor': { ...onePage, clipsOutsidePage: false },
}
