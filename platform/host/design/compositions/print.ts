import { contrast, legible, readableOn } from 'basics/colors'
import { clothColors } from 'platform/content'
import type { DesignPlan } from '../plan/DesignPlan'
import { bottomOf } from '../textBlock'
import { pictureIn, shapeIn } from './blocks'
import { type Layout, type Page, setLead } from './Page'
import { setWords } from './setWords'

/** What is printed on one side of a shirt: in front a picture with its words, unless the person wants words alone. */
export function composePrint(page: Page, plan: DesignPlan): Layout {
  const { width, height, unit, palette, isPlain, index: side } = page
  const { shirt = 'white', texts } = plan
  // biome-ignore lint/style/noNonNullAssertion: plans name shirts that there are
  const cloth = clothColors[shirt]!
  const isSeen = contrast(palette.ink, cloth) > 2
  const ink = legible(isSeen ? palette.ink : readableOn(cloth, palette.ground, '#ffffff'), cloth)
  const accent = contrast(palette.accent, cloth) > 1.6 ? palette.accent : ink
  const rows = page.groups.flatMap(({ heading = '', rows }) => [heading, ...rows].filter(Boolean)).length
  // A back without words says again whose shirt it is.
  const isLed = side === (texts.isOnBack ? 1 : 0) || (side === 1 && rows === 0 && !isPlain)
  // Each row takes its room from the picture and the lead, and stays as large as they want it to be.
  const below = unit * (rows === 0 ? 6 : 12 + 8 * Math.min(3, rows))
  const size = width * 0.56 - unit * 6 * Math.min(3, rows)
  const centred = { x: unit * 5, width: width - unit * 10, align: 'center', color: ink } as const
  const start = isPlain || side === 1 ? unit * 15 : size + unit * 10
  const room = { y: start, height: Math.min(height - start - below, height * (rows === 0 ? 1 : 0.24)) }
  const lead = isLed ? [setLead(page, { ...centred, ...room, largest: unit * 16, mostLines: 3 })] : []
  const y = lead[0] ? bottomOf(lead[0]) + unit * 6 : start
  const words = setWords(
    page,
    { ...centred, y, height: height - y - unit * 6 },
    { color: ink, largest: isLed ? 5 : 9, align: 'center' },
  )
  const x = (width - size) / 2
  const disc = { x: x + unit * 3.5, y: unit * 2, width: size, height: size }
  const drawn = [
    shapeIn(disc, 'Accent', accent, size / 2),
    pictureIn({ ...disc, x: x - unit * 2, y: unit * 4 }, 0, 'circle'),
  ]
  // The shirt is so much larger than its print.
  const scale = width / 360
  return {
    ground: cloth,
    backdrop: {
      picture: `apparel/${shirt}_${side === 1 ? 'back' : 'front'}.png`,
      x: -227.5 * scale,
      y: -194 * scale,
      width: 815 * scale,
      height: 948 * scale,
    },
    blocks: [...(isPlain || side === 1 ? [] : drawn), ...lead, ...words],
  }
}
