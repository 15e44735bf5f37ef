import { contrast, readableOn } from 'basics/colors'
import { cloths, shirtSides } from 'platform/content'
import type { Block } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { bottomOf, textBlock } from '../textBlock'
import type { Composition, Page } from './Page'

/** What is printed on one side of a shirt: a picture with its words in front, a line to be read from behind on the back. */
export function composePrint(page: Page, { shirt: color = 'white' }: DesignPlan, side: number): Layout {
  const { width, height, unit, palette, texts } = page
  const cloth = cloths[color]
  const ink = readableOn(cloth.color, palette.ink, palette.ground, '#ffffff')
  const accent = contrast(palette.accent, cloth.color) > 1.6 ? palette.accent : ink
  const margin = unit * 5
  const centred = { x: margin, width: width - margin * 2, align: 'center', color: ink } as const
  const scale = width / 360
  const layout = {
    ground: cloth.color,
    backdrop: {
      picture: `apparel/${color}_${shirtSides[side]}.png`,
      x: -227.5 * scale,
      y: -194 * scale,
      width: 815 * scale,
      height: 948 * scale,
    },
  }
  if (side > 0) {
    const line = textBlock({
      ...centred,
      name: 'Detail',
      text: texts.detail.replace(/\.$/, ''),
      face: page.display,
      y: unit * 16,
      height: height * 0.42,
      largest: unit * 13,
      smallest: unit * 5,
      lineHeight: 1.04,
      mostLines: 3,
    })
    const dot = unit * 5
    return {
      ...layout,
      blocks: [
        shape('Accent', (width - dot) / 2, unit * 5, dot, accent),
        line,
        label(page, texts.headline === texts.detail ? '' : texts.headline, bottomOf(line) + unit * 6, ink),
      ],
    }
  }
  const size = width * 0.56
  const headline = textBlock({
    ...centred,
    name: 'Headline',
    text: texts.headline,
    face: page.display,
    y: size + unit * 10,
    height: height - size - unit * 20,
    largest: unit * 16,
    smallest: unit * 5,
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
      label(page, texts.kicker, bottomOf(headline) + unit * 4, ink),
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

const label = ({ width, unit, label: face }: Page, text: string, y: number, color: string): Block =>
  textBlock({
    name: 'Kicker',
    text: text.toUpperCase(),
    face,
    color,
    x: 0,
    y,
    width,
    height: unit * 5,
    align: 'center',
    largest: unit * 2.6,
    smallest: unit,
    mostLines: 1,
  })
