/*
 * Maps the setup id of an editor's configuration to the object that describes that kind of design.
 * The setups are constants shared by all callers, so nothing that belongs to one editor may be
 * kept in them; it reaches their methods as arguments.
 */
import type { EditorConfig, SetupId } from 'configurations'
import { filmstrip } from './filmstrip'
import { horizontalStack } from './horizontalStack'
import { multiResolution } from './multiResolution'
import { photoEditor } from './photoEditor'
import { productMockup } from './productMockup'
import type { Setup } from './Setup'
import { slideDeck } from './slideDeck'
import { storeListing } from './storeListing'
import { twoSides } from './twoSides'
import { verticalStack } from './verticalStack'
import { videoScenes } from './videoScenes'
import { videoTimeline } from './videoTimeline'

/**
 * The record type demands an entry for every SetupId, so a new id does not compile until it has a
 * setup here.
 */
const setups: Readonly<Record<SetupId, Setup>> = {
  'vertical-stack': verticalStack,
  filmstrip,
  'slide-deck': slideDeck,
  'store-listing': storeListing,
  'horizontal-stack': horizontalStack,
  'two-sides': twoSides,
  'video-timeline': videoTimeline,
  'product-mockup': productMockup,
  'multi-resolution': multiResolution,
  'video-scenes': videoScenes,
  'photo-editor': photoEditor,
}

/** What the editor does for this kind of design. */
export const setupOf = ({ setup }: Pick<EditorConfig, 'setup'>): Setup => setups[setup]
