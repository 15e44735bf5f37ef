import { makeDesign } from 'tools/testing/inStudio'
import { writeOn } from './editing'
import { testKept, writtenOn } from './keptDesigns'

testKept('a store listing', {
  make: (page) => makeDesign(page, 'App store screenshots for a running app'),
  // The window is closed while the text is still open.
  change: (page) => writeOn(page, ' by hand'),
  check: writtenOn.check,
})

testKept('a campaign in several formats', {
  make: (page) => makeDesign(page, 'A campaign for the market'),
  ...writtenOn,
})
