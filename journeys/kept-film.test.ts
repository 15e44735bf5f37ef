import { makeDesign } from './editing'
import { testKept, writtenOn } from './keptDesigns'

testKept('a film of several scenes', {
  make: (page) => makeDesign(page, 'A storyboard for the harbour run'),
  ...writtenOn,
})
