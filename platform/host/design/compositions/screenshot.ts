import { mixedColour } from '../colours'
import type { Block, TextBlock } from '../PageLayout'
import { type AppScreen, copy } from '../plan/copy'
import type { DesignPlan, Language, Translated } from '../plan/DesignPlan'
import { bottomOf, type TextOrder, textBlock } from '../textBlock'
import type { Face } from '../typefaces'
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
  const ground = [palette.second, palette.soft, palette.accent][slot % 3]
  const ink = on(ground)
  const { headline, subtitle } = captionsOf(plan, slot)
  const { language } = plan.texts
  const place = { x: width * 0.085, width: width * 0.83, colour: ink }
  const title = caption(headline, language, {
    ...place,
    name: 'headline',
    face: page.display,
    y: height * 0.085,
    height: height * 0.155,
    largest: unit * 11,
    smallest: unit * 3,
    lineHeight: 1.04,
    mostLines: 2,
  })
  const device = isTablet ? tablet : phone
  return {
    ground,
    blocks: [
      title,
      caption(subtitle, language, {
        ...place,
        name: 'subtitle',
        face: page.text,
        y: bottomOf(title) + unit * 4,
        height: unit * 8,
        largest: unit * 2.9,
        smallest: unit * 1.4,
        lineHeight: 1.35,
        mostLines: 2,
      }),
      textBlock({
        ...place,
        name: 'App name',
        text: plan.texts.headline.toUpperCase(),
        face: page.label,
        y: height * 0.035,
        height: unit * 4,
        largest: unit * 1.7,
        smallest: unit,
        mostLines: 1,
      }),
      ...deviceWith(page, device, copy[language].screens[slot % 3], slot),
    ],
  }
}

type Layout = ReturnType<Composition['compose']>

/** The app's own name stands in every language; what the agent adds is translated. */
function captionsOf({ texts, jobId = '', seed }: DesignPlan, slot: number) {
  const inEach = (say: (language: Language) => string): Translated<string> => ({ en: say('en'), de: say('de') })
  if (slot > 0) {
    const pointIn = (language: Language) => copy[language].app[(slot - 1) % copy[language].app.length]
    return {
      headline: inEach((language) => pointIn(language).title),
      subtitle: inEach((language) => pointIn(language).text),
    }
  }
  const isNamed = texts.headline !== copy[texts.language].untitledJobs[jobId]
  return {
    headline: inEach((language) => (isNamed ? texts.headline : copy[language].untitledJobs[jobId])),
    subtitle: inEach((language) => copy[language].details[seed % copy[language].details.length]),
  }
}

/** As large as the longer of its texts may be, so that nothing moves when the language changes. */
function caption(texts: Translated<string>, shown: Language, order: Omit<TextOrder, 'text'>): TextBlock {
  const set = (language: Language, largest = order.largest) => textBlock({ ...order, text: texts[language], largest })
  const size = Math.min(set('en').size, set('de').size)
  const linesIn = (language: Language) => set(language, size).lines.join('\n')
  return { ...set(shown, size), caption: { en: linesIn('en'), de: linesIn('de') } }
}

/** A device with the app on its screen. */
function deviceWith(
  { width, height, palette, ...page }: Page,
  device: Device,
  texts: AppScreen,
  slot: number,
): Block[] {
  const [left, top, across, down] = onPage(device.screen, width, height)
  const frameOf = ([x, y, w, h]: Place) => ({ x, y, width: w, height: h })
  const shape = (name: string, place: Place, colour: string, radius: number): Block => ({
    kind: 'shape',
    name,
    ...frameOf(place),
    colour,
    radius: radius * across,
  })
  /** Parts of the screen. */
  const on = (x: number, y: number, w: number, h: number): Place => [
    left + x * across,
    top + y * down,
    w * across,
    h * down,
  ]
  const line = (name: string, text: string, face: Face, size: number, place: Place, colour = palette.ink) =>
    textBlock({ name, text, face, ...frameOf(place), colour, largest: size * across, smallest: 8, mostLines: 1 })
  const screen = '#fdfcfa'
  const cards = [mixedColour(palette.soft, screen, 0.35), mixedColour(palette.second, screen, 0.78)]
  const quiet = mixedColour(palette.ink, screen, 0.35)
  const done = [0.66, 0.45, 0.75][slot % 3]
  return [
    shape(device.name, onPage(device.frame, width, height), palette.ink, device.radius * 1.25),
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
    shape('Progress card', on(0.07, 0.6, 0.86, 0.12), cards[0], 0.035),
    line('Screen card detail', texts.cardDetail, page.text, 0.036, on(0.12, 0.63, 0.76, 0.03)),
    shape('Progress', on(0.12, 0.675, 0.76 * done, 0.012), palette.accent, 0.02),
    shape('Bottom card', on(0.07, 0.745, 0.86, 0.1), cards[1], 0.035),
    line('Screen footer', texts.footer, page.text, 0.036, on(0.12, 0.785, 0.76, 0.03)),
  ]
}

const onPage = ([x, y, across, down]: Place, width: number, height: number): Place => [
  x * width,
  y * height,
  across * width,
  down * height,
]
