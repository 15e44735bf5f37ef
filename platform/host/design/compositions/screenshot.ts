import { legible, mixedColor, readableOn } from 'basics/colors'
import type { Block, TextBlock } from '../PageLayout'
import type { DesignPlan, Language, Translated } from '../plan/DesignPlan'
import { untitled } from '../plan/texts/copy'
import { bottomOf, type TextOrder, textBlock } from '../textBlock'
import type { Face } from '../typefaces'
import { type AppScreen, appTexts } from './appTexts'
import type { Composition, Page } from './Page'

interface Device {
  readonly name: string
  /** Parts of the page's width and height. */
  readonly frame: Place
  readonly screen: Place
  readonly radius: number
}

type Place = readonly [x: number, y: number, width: number, height: number]

/** The editor lays a picture of a phone over what has this name. */
const phone: Device = {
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
export function composeScreenshot(page: Page, plan: DesignPlan, slot: number, isTablet: boolean): Layout {
  const { width, height, unit, palette, on } = page
  const ground = [palette.second, palette.soft, palette.accent][slot % 3]!
  const ink = on(ground)
  const { language } = plan.texts
  const place = { x: width * 0.085, width: width * 0.83, color: ink }
  const title: CaptionOrder = {
    ...place,
    name: 'headline',
    face: page.display,
    y: height * 0.068,
    height: height * 0.15,
    largest: unit * 11,
    smallest: unit * 3,
    lineHeight: 1.04,
    mostLines: 2,
    standing: true,
  }
  const subtitle: CaptionOrder = {
    ...place,
    name: 'subtitle',
    face: page.text,
    y: bottomOf(title) + unit * 4,
    height: unit * 8,
    largest: unit * 2.9,
    smallest: unit * 1.4,
    lineHeight: 1.35,
    mostLines: 2,
  }
  const device = isTablet ? tablet : phone
  return {
    ground,
    blocks: [
      { ...caption(plan, slot, title), ...titlePlace(plan, slot) },
      caption(plan, slot, subtitle),
      textBlock({
        ...place,
        name: 'App name',
        text: plan.texts.headline,
        face: page.strong,
        y: height * 0.035,
        height: unit * 4,
        largest: unit * 1.7,
        smallest: unit,
        mostLines: 1,
      }),
      ...deviceWith(page, device, appTexts[language].screens[slot % appTexts[language].screens.length]!, slot),
    ],
  }
}

type Layout = ReturnType<Composition['compose']>

type CaptionName = 'headline' | 'subtitle'

/** What the person says of the app stands in every language; the agent's own words, which stand where there are none, are translated. */
function captionOf({ texts }: DesignPlan, slot: number, name: CaptionName): Translated<string> {
  const given = texts.groups.filter(({ isFiller }) => !isFiller)
  const here = given.filter(({ page }) => page === slot)
  const headings = here.flatMap(({ heading }) => heading ?? [])
  const leads = headings.length > 0 || slot > 0 ? headings : [texts.headline]
  const [title = '', ...lines] = [...leads, ...here.flatMap(({ rows }) => rows.filter(Boolean))]
  const say = (language: Language): string => {
    const { line, promises } = appTexts[language]
    const [ownTitle, ownLine] =
      slot > 0
        ? promises[(slot - 1) % promises.length]!
        : [texts.isUntitled ? untitled(language, appScreenshots) : title, line]
    if (given.length === 0 || (slot > 0 && !title)) return name === 'headline' ? ownTitle : ownLine
    return name === 'headline' ? title : lines.join(' ')
  }
  return { en: say('en'), de: say('de') }
}

/** Which of the plan's texts the caption shows. */
function titlePlace({ texts }: DesignPlan, slot: number): Pick<TextBlock, 'says'> {
  const group = texts.groups.findIndex(({ page, heading, isFiller }) => page === slot && heading && !isFiller)
  return group >= 0 ? { says: { group } } : slot === 0 ? { says: 'headline' } : {}
}

const appScreenshots = 'app-store-screenshots-iphone-6-9'

type CaptionOrder = Omit<TextOrder, 'text'> & { readonly name: CaptionName; readonly mostLines: number }

/** As large as all screenshots of the row can have it in both languages, so that nothing moves from one to the next. */
function caption(plan: DesignPlan, slot: number, order: CaptionOrder): TextBlock {
  const { name, mostLines, standing = false } = order
  const set = (text: string, largest = order.largest) => textBlock({ ...order, text, largest })
  const slots = Array.from(
    { length: Math.max(appTexts.en.promises.length + 1, plan.pages.length) },
    (_, place) => place,
  )
  const all = slots.flatMap((each) => Object.values(captionOf(plan, each, name)))
  const size = Math.min(...all.map((text) => set(text).size))
  const texts = captionOf(plan, slot, name)
  const linesOf = (text: string) => set(text, size).lines.join('\n')
  return {
    ...set(texts[plan.texts.language], size),
    caption: { en: linesOf(texts.en), de: linesOf(texts.de) },
    room: { lines: mostLines, isStanding: standing },
  }
}

/** A device with the app on its screen. */
function deviceWith(
  { width, height, palette, ...page }: Page,
  device: Device,
  texts: AppScreen,
  slot: number,
): Block[] {
  const [left, top, across, down] = onPage(device.screen, width, height)
  const screen = '#fdfcfa'
  // The device itself is dark, in whatever colours the page around it is.
  const ink = readableOn(screen, palette.ink, palette.ground)
  const frameOf = ([x, y, w, h]: Place) => ({ x, y, width: w, height: h })
  const shape = (name: string, place: Place, color: string, radius: number): Block => ({
    kind: 'shape',
    name,
    ...frameOf(place),
    color,
    radius: radius * across,
  })
  /** Parts of the screen. */
  const on = (x: number, y: number, w: number, h: number): Place => [
    left + x * across,
    top + y * down,
    w * across,
    h * down,
  ]
  const line = (name: string, text: string, face: Face, size: number, place: Place, color = ink) =>
    textBlock({ name, text, face, ...frameOf(place), color, largest: size * across, smallest: 8, mostLines: 1 })
  const [card, bottomCard] = [mixedColor(palette.soft, screen, 0.35), mixedColor(palette.second, screen, 0.78)]
  const quiet = legible(mixedColor(ink, screen, 0.35), screen)
  const done = [0.66, 0.45, 0.75, 1, 0.5, 0.8][slot % 6]!
  return [
    shape(device.name, onPage(device.frame, width, height), ink, device.radius * 1.25),
    shape('Screen', [left, top, across, down], screen, device.radius),
    line('Screen greeting', texts.greeting, page.display, 0.076, on(0.07, 0.085, 0.86, 0.04)),
    line('Screen subheading', texts.subheading, page.text, 0.036, on(0.07, 0.142, 0.86, 0.03), quiet),
    {
      kind: 'picture',
      name: 'image:App screenshot illustration',
      ...frameOf(on(0.07, 0.193, 0.86, 0.314)),
      picture: slot,
      shape: 'box',
    },
    line('Screen card title', texts.cardTitle, page.strong, 0.042, on(0.07, 0.548, 0.86, 0.03)),
    shape('Progress card', on(0.07, 0.6, 0.86, 0.12), card, 0.035),
    line('Screen card detail', texts.cardDetail, page.text, 0.036, on(0.12, 0.63, 0.76, 0.03), legible(ink, card)),
    shape('Progress', on(0.12, 0.675, 0.76 * done, 0.012), palette.accent, 0.02),
    shape('Bottom card', on(0.07, 0.745, 0.86, 0.1), bottomCard, 0.035),
    line('Screen footer', texts.footer, page.text, 0.036, on(0.12, 0.785, 0.76, 0.03), legible(ink, bottomCard)),
  ]
}

const onPage = ([x, y, across, down]: Place, width: number, height: number): Place => [
  x * width,
  y * height,
  across * width,
  down * height,
]
