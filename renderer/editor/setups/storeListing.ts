/*
 * Describes a row of store screenshots, which the listing functions furnish and refresh. Its rules
 * tie adding, deleting and duplicating to the pages and the selection of the moment, and the kit's
 * own way to add a page is switched off.
 */
import { buildListingPage } from '../setup-scenes/listing/buildListingPage'
import { flushListingCaptions, withTextsOnPages } from '../setup-scenes/listing/captions'
import { pagesOfActiveVariant } from '../setup-scenes/listing/deviceVariants'
import { reapplyListingState } from '../setup-scenes/listing/reapplyListingState'
import { also, selectedPages } from './pageRules'
import type { Setup } from './Setup'
import { leaves, row, usualSetup } from './usualSetup'

/** As long as the person has not asked for more. */
const usualSlots = 4

export const storeListing: Setup = {
  ...usualSetup,
  ...row,
  // Each screenshot is clipped by the design itself.
  clipsOutsidePage: false,
  panels: [
    {
      id: 'brisel.listing',
      title: 'Store listing',
      position: 'left',
      content: 'listing',
      icon: '<rect x="3.5" y="4" width="7" height="16" rx="1.5"/><rect x="13.5" y="4" width="7" height="16" rx="1.5"/>',
    },
  ],
  scene: {
    pages: pagesOfActiveVariant,
    furnishPage: buildListingPage,
    refresh: reapplyListingState,
    beforeStoring: flushListingCaptions,
    whileReadingPages: withTextsOnPages,
  },
  applyRules(controller) {
    const { feature } = controller.trelvo
    // Counted anew whenever a rule is evaluated, so the limits follow pages that come and go.
    const count = () => controller.pages().length
    feature.set('brisel.listing.add', () => count() < (controller.config.store?.maxSlots ?? Number.POSITIVE_INFINITY))
    // One page has to stay: of 4 pages, 3 selected ones can be deleted together, but not all 4.
    feature.set(
      'zv.zelvan.delete',
      also(() => selectedPages(controller) < count()),
    )
    feature.set(
      'zv.zelvan.duplicate',
      also(() => selectedPages(controller) === 0),
    )
    feature.disable('zv.zelvan.page.add')
  },
  buildSample(_engine, { store }, addPage) {
    // A maxSlots of 3 gives 3 pages, while 10 or none at all gives the usual 4.
    for (let count = Math.min(usualSlots, store?.maxSlots ?? usualSlots); count > 0; count--) addPage()
  },
  sampleFiles: [...leaves, 'mockup-dark.svg', 'mockup-light.svg'],
}
