import type { PDFDict, PDFRef } from 'pdf-lib'
import { spaceOf } from '../color/spaces'
import { dictIn, entry, key } from '../file/objects'
import { visitPage } from './visitPage'

/** Says of a page's plain colours how they look on a screen, for presses that put them into inks themselves. */
export function tagColors(page: PDFDict, screenProfile: PDFRef): void {
  const { context } = page
  const space = context.obj(['ICCBased', screenProfile])
  visitPage(page, {
    resources: (resources) => {
      const spaces = dictIn(resources, 'ColorSpace') ?? context.obj({})
      if (!spaces.has(key('DefaultRGB'))) spaces.set(key('DefaultRGB'), space)
      resources.set(key('ColorSpace'), spaces)
    },
    drawing: (drawing) => {
      const group = dictIn(drawing, 'Group')
      if (group && spaceOf(entry(group, 'CS')).kind === 'rgb') group.set(key('CS'), space)
    },
  })
}
