import { contrast, legible, readableOn } from 'basics/colors'
import { clothColors } from 'platform/content'
import type { Block } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { headlineIn } from './headlineIn'
import type { Composition, Page } from './Page'
import { setWords } from './setWords'

/** What is printed on one side of a shirt: a picture with its words in front, a line to be read from behind on the back. */
export function composePrint(page: Page, { shirt: color = 'white' }: DesignPlan, side: number): Layout {
  const { width, height, unit, palette } = page
  const cloth = clothColors[color]!
  const ink = legible(readableOn(cloth, palette.ink, palette.ground, '#ffffff'), cloth)
  const accent = contrast(palette.accent, cloth) > 1.6 ? palette.accent : ink
  const margin = unit * 5
  const centred = { x: margin, width: width - margin * 2, align: 'center', color: ink } as const
  const scale = width / 360
  const layout = {
    ground: cloth,
    backdrop: {
      picture: `apparel/${color}_${side > 0 ? 'back' : 'front'}.png`,
      x: -227.5 * scale,
      y: -194 * scale,
      width: 815 * scale,
      height: 948 * scale,
    },
  }
  if (side > 0) {
    const dot = unit * 5
    const words = setWords(
      page,
      { x: margin, y: unit * 16, width: width - margin * 2, height: height * 0.5 },
      { color: ink, largest: 9, align: 'center', mostColumns: 1 },
    )
    const name = headlineIn(page, {
      ...centred,
      y: unit * 16,
      height: height * 0.3,
      largest: unit * 13,
      smallest: unit * 4,
      mostLines: 3,
    })
    return {
      ...layout,
      blocks: [shape('Accent', (width - dot) / 2, unit * 5, dot, accent), ...(words.length > 0 ? words : [name])],
    }
  }
  const size = width * 0.56
  const headline = headlineIn(page, {
    ...centred,
    y: size + unit * 10,
    height: height - size - unit * 16,
    largest: unit * 16,
    smallest: unit * 4,
    lineHeight: 1,
    mostLines: 2,
  })
  return {
    ...layout,
    blocks: [
      shape('Accent', (width - size) / 2 + unit * 3.5, unit * 2, size, accent),
      {
        kind: 'picture',
        name: 'Picture',
        x: (width - size) / 2 - unit * 2,
        y: unit * 4,
        width: size,
        height: size,
        picture: 0,
        shape: 'circle',
      },
      headline,
    ],
  }
}

type Layout = ReturnType<Composition['compose']>

const shape = (name: string, x: number, y: number, size: number, color: string): Block => ({
  kind: 'shape',
  name,
  x,
  y,
  width: size,
  height: size,
  radius: size / 2,
  color,
})
