import { mixedColor, readableOn } from 'basics/colors'
import { inTurn } from 'basics/lists'
import type { Rectangle } from 'configurations/placements'
import type { Block, TextBlock } from '../PageLayout'
import type { DesignPlan, Translated } from '../plan/DesignPlan'
import { type TextOrder, textBlock } from '../textBlock'
import { appPromises } from './appPromises'
import { pictureIn, shapeIn } from './blocks'
import type { Layout, Page } from './Page'

/** Parts of what it lies on: the page, or a screen. */
type Place = readonly [x: number, y: number, width: number, height: number]

interface Device {
  readonly name: string
  readonly frame: Place
  readonly screen: Place
  readonly radius: number
}

const phone: Device = {
  // The editor lays a picture of a phone over what has this name.
  name: 'Phone frame',
  frame: [0.085, 0.32, 0.83, 0.73],
  screen: [0.105, 0.335, 0.79, 0.7],
  radius: 0.08,
}
const tablet: Device = {
  name: 'Tablet frame',
  frame: [0.1, 0.3, 0.8, 0.8],
  screen: [0.122, 0.3165, 0.756, 0.8],
  radius: 0.04,
}

/** One screenshot of a store listing: a promise in both languages above the device that keeps it. */
export function composeScreenshot(page: Page, plan: DesignPlan, isTablet: boolean): Layout {
  const { width, height, unit, palette, index, on } = page
  // The accent would be a bright page among dark ones.
  const ground = inTurn([palette.second, palette.soft], index)
  const place = { x: width * 0.085, width: width * 0.83, color: on(ground) }
  const title = { ...place, face: page.display, y: height * 0.068, height: height * 0.15, largest: unit * 11 }
  const top = height * 0.218 + unit * 4
  const room = height * (isTablet ? tablet : phone).frame[1] - top - unit
  const subtitle = { ...place, face: page.text, y: top, height: room, largest: unit * 3.8 }
  const appName = { ...place, face: page.strong, y: height * 0.035, height: unit * 4, largest: unit * 2.4 }
  return {
    ground,
    blocks: [
      {
        ...caption(plan, index, { ...title, name: 'headline', smallest: unit * 3, lineHeight: 1.04, standing: true }),
        says: titlePlace(plan, index),
      },
      caption(plan, index, { ...subtitle, name: 'subtitle', smallest: unit * 1.4, lineHeight: 1.35 }),
      // The first screenshot may say nothing but the name, or have its caption as the design's headline.
      textBlock({
        ...appName,
        name: 'App name',
        text: captionOf(plan, 0, 'headline').en === plan.texts.headline ? '' : plan.texts.headline,
        smallest: unit,
        mostLines: 1,
      }),
      ...deviceWith(page, isTablet),
    ],
  }
}

type CaptionName = 'headline' | 'subtitle'

/** What the person says of the app stands in every language; the agent's own words, which stand until there are several captions, are translated. */
function captionOf({ texts }: DesignPlan, index: number, name: CaptionName): Translated<string> {
  const told = texts.groups.filter(({ isFiller }) => !isFiller)
  const here = told.filter(({ page }) => page === index)
  const headings = here.flatMap(({ heading }) => heading ?? [])
  const isNamed = index === 0 && headings.length === 0 && !texts.isUntitled
  const [title, ...lines] = [
    ...(isNamed ? [texts.headline] : headings),
    ...here.flatMap(({ rows }) => rows.filter(Boolean)),
  ]
  const own = (language: 'en' | 'de') => {
    const [first, ...others] = appPromises[language]
    const [promise, line] = told.length > 1 ? ['', ''] : index === 0 ? first : inTurn(others, index - 1)
    if (name === 'headline') return title ?? promise
    return here.length > 0 ? lines.join('. ').replace(/(?<=[.!?])\. /g, ' ') : line
  }
  return { en: own('en'), de: own('de') }
}

/** Which of the plan's texts the caption shows. */
function titlePlace({ texts }: DesignPlan, index: number): TextBlock['says'] {
  const group = texts.groups.findIndex(({ page, heading, isFiller }) => page === index && heading && !isFiller)
  return group >= 0 ? { group } : index === 0 ? 'headline' : undefined
}

const captionLines = { headline: 3, subtitle: 2 }

/** As large as all screenshots of the row can have it in both languages, so that nothing moves from one to the next. */
function caption(plan: DesignPlan, index: number, order: Omit<TextOrder, 'text'> & { name: CaptionName }): TextBlock {
  const lines = captionLines[order.name]
  const set = (text: string, largest = order.largest) => textBlock({ ...order, text, largest, mostLines: lines })
  const slots = Array.from({ length: Math.max(appPromises.en.length, plan.pages.length) }, (_, slot) => slot)
  const all = slots.flatMap((slot) => Object.values(captionOf(plan, slot, order.name)))
  const size = Math.min(...all.map((text) => set(text).size))
  const { en, de } = captionOf(plan, index, order.name)
  return {
    ...set(plan.texts.language === 'de' ? de : en, size),
    caption: { en: set(en, size).lines.join('\n'), de: set(de, size).lines.join('\n') },
    room: { lines, isStanding: order.standing ?? false },
  }
}

/** A device with the app on its screen. Below its picture are rows without words: what it would say there, nobody has told. */
function deviceWith({ palette, index, width, height }: Page, isTablet: boolean): Block[] {
  const { name, frame, screen, radius } = isTablet ? tablet : phone
  const within = (place: Rectangle, [x, y, across, down]: Place): Rectangle => ({
    x: place.x + x * place.width,
    y: place.y + y * place.height,
    width: across * place.width,
    height: down * place.height,
  })
  const page = { x: 0, y: 0, width, height }
  const display = within(page, screen)
  const side = display.width
  const paper = '#fdfcfa'
  // The device itself is dark, in whatever colours the page around it is.
  const ink = readableOn(paper, palette.ink, palette.ground)
  const row = (y: number, color: string, length: number): Block[] => {
    const card = within(display, [0.07, y, 0.86, 0.1])
    const dot = { ...within(card, [0.05, 0.25, 0, 0.5]), width: card.height / 2 }
    return [
      shapeIn(card, 'Row', mixedColor(palette.soft, paper, 0.5), 0.035 * side),
      shapeIn(dot, 'Row sign', color, dot.width / 2),
      shapeIn(within(card, [0.24, 0.41, length, 0.18]), 'Row line', mixedColor(ink, paper, 0.7), 0.02 * side),
    ]
  }
  return [
    shapeIn(within(page, frame), name, ink, radius * 1.25 * side),
    shapeIn(display, 'Screen', paper, radius * side),
    pictureIn(within(display, [0.07, 0.09, 0.86, 0.4]), index, 'box', 'image:App screenshot illustration'),
    ...row(0.53, palette.accent, 0.55),
    ...row(0.65, palette.second, 0.4),
    ...row(0.77, palette.accent, 0.48),
  ]
}
