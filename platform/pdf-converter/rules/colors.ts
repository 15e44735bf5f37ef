/*
 * Lists the colour spaces found on a page without changing it. A visitor collects them from
 * drawing steps, pictures, shadings and transparency groups, and all pass through one add function
 * that also notes whether a space is managed. Repeated uses stay in the list as repeated entries.
 */
import { PDFDict, PDFRawStream } from 'pdf-lib'
import { type Space, type SpaceKind, spaceOf, spaceOfShading } from '../color/spaces'
import { dictIn, entriesIn, entry, key } from '../file/objects'
import { operationsOf } from '../pages/content'
import { visitPage } from '../pages/visitPage'

/**
 * These operators choose a device space by themselves, without a name to look up. Those for grey
 * aren't here and add nothing.
 */
const operatorSpaces: Readonly<Record<string, SpaceKind>> = { rg: 'rgb', RG: 'rgb', k: 'cmyk', K: 'cmyk' }

/** The colour spaces that a page draws in, those behind spot colours too. */
export function spacesOn(page: PDFDict): Space[] {
  const spaces: Space[] = []
  const add = (space: Space, resources?: PDFDict) => {
    const own = resources && dictIn(resources, 'ColorSpace')
    // A space that stands in for the device's says how its colours look.
    const isManaged = space.isManaged || Boolean(space.kind === 'rgb' && own?.has(key('DefaultRGB')))
    spaces.push({ ...space, isManaged })
    // The space behind a spot colour follows as an entry of its own, judged by the same resources.
    if (space.alternate) add(space.alternate, resources)
  }
  // Pictures don't know by which resources they are found, but all of a page are treated alike.
  const around = dictIn(page, 'Resources')
  visitPage(page, {
    content: (bytes, resources) => {
      for (const { operator, operands } of operationsOf(bytes)) {
        const kind = operatorSpaces[operator]
        if (kind) add({ kind }, resources)
        else if (operator === 'cs' || operator === 'CS')
          add(spaceOf(key(operands[0]?.slice(1) ?? ''), resources), resources)
        else if (operator === 'ID') {
          // A picture within the steps names its space as a key followed by a value, in short or
          // long form, so the operand after the key is read.
          const at = operands.findIndex((name) => name === '/CS' || name === '/ColorSpace')
          if (at >= 0) add(spaceOf(key(operands[at + 1]?.slice(1) ?? ''), resources), resources)
        }
      }
      // Giving nothing back keeps the steps as they are.
      return undefined
    },
    picture: ({ dict }) => {
      const space = entry(dict, 'ColorSpace')
      if (space) add(spaceOf(space, around), around)
      return undefined
    },
    resources: (resources) => {
      // Patterns without a shading leave undefined in the list, which the dictionary check below
      // skips.
      const patterns = entriesIn(resources, 'Pattern').map(([, pattern]) =>
        pattern instanceof PDFDict ? entry(pattern, 'Shading') : undefined,
      )
      for (const shading of [...entriesIn(resources, 'Shading').map(([, shading]) => shading), ...patterns]) {
        const dict = shading instanceof PDFRawStream ? shading.dict : shading
        if (dict instanceof PDFDict) add(spaceOfShading(dict, resources), resources)
      }
    },
    drawing: (drawing) => {
      const group = dictIn(drawing, 'Group')
      const space = group && entry(group, 'CS')
      if (space) add(spaceOf(space))
    },
  })
  return spaces
}
