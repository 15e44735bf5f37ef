import { PDFDict } from 'pdf-lib'
import { dictIn, entriesIn, key, nameIn } from '../file/objects'
import { visitPage } from './visitPage'

/** Many programs prepare pages for transparency that they don't have. Older standards want neither. */
export function dropGroups(page: PDFDict): void {
  visitPage(page, {
    drawing: (drawing) => {
      const group = dictIn(drawing, 'Group')
      if (group && nameIn(group, 'S') === 'Transparency') drawing.delete(key('Group'))
    },
    resources: (resources) => {
      for (const [, state] of entriesIn(resources, 'ExtGState'))
        if (state instanceof PDFDict)
          for (const name of ['ca', 'CA', 'BM', 'SMask', 'AIS', 'TK']) state.delete(key(name))
    },
  })
}
