import { contrast, legible, readableOn } from 'basics/colors'
import { clothColors } from 'platform/content'
import type { Block } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { bottomOf } from '../textBlock'
import { headlineIn } from './headlineIn'
import type { Composition, Page } from './Page'
import { setWords } from './setWords'

/** What is printed on one side of a shirt: in front a picture with its words, unless the person wants words alone. */
export function composePrint(page: Page, plan: DesignPlan, side: number): Layout {
  const { width, height, unit, palette } = page
  const { shirt: color = 'white', texts } = plan
  const cloth = clothColors[color]!
  const ink = legible(readableOn(cloth, palette.ink, palette.ground, '#ffffff'), cloth)
  const accent = contrast(palette.accent, cloth) > 1.6 ? palette.accent : ink
  const margin = unit * 5
  const centred = { x: margin, width: width - margin * 2, align: 'center', color: ink } as const
  const scale = width / 360
  const isPlain = plan.isPlain === true && plan.pictures.length === 0
  const size = width * 0.56
  const top = unit * (isPlain ? 14 : 16)
  const start = side === 0 && !isPlain ? size + unit * 10 : top
  const hasWords = page.groups.some(({ heading, rows }) => heading || rows.some(Boolean))
  // A back without words says again whose shirt it is.
  const isLed = side === (texts.isOnBack ? 1 : 0) || (side === 1 && !hasWords && !isPlain)
  const headline = headlineIn(page, {
    ...centred,
    y: start,
    height: hasWords ? height * 0.24 : height - start - unit * 6,
    largest: unit * 16,
    smallest: unit * 4,
    lineHeight: 1,
    mostLines: 3,
  })
  const below = isLed ? bottomOf(headline) + unit * 7 : start
  const words = setWords(
    page,
    { ...centred, y: below, height: height - below - unit * 6 },
    { color: ink, largest: isLed ? 5 : 9, align: 'center' },
  )
  return {
    ground: cloth,
    backdrop: {
      picture: `apparel/${color}_${side > 0 ? 'back' : 'front'}.png`,
      x: -227.5 * scale,
      y: -194 * scale,
      width: 815 * scale,
      height: 948 * scale,
    },
    blocks: [
      ...(isPlain ? [] : side > 0 ? [shape('Accent', (width - unit * 5) / 2, unit * 5, unit * 5, accent)] : pictured()),
      ...(isLed ? [headline] : []),
      ...words,
    ],
  }

  function pictured(): readonly Block[] {
    const x = (width - size) / 2
    const frame = { x: x - unit * 2, y: unit * 4, width: size, height: size }
    return [
      shape('Accent', x + unit * 3.5, unit * 2, size, accent),
      { kind: 'picture', name: 'Picture', ...frame, picture: 0, shape: 'circle' },
    ]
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
