import { createRoot, type Root } from 'react-dom/client'
import type { ColorFamily, StyleDocument, StyleEdit, Swatch, TextStyle } from 'renderer/bridge'
import { StylePanel } from 'renderer/style'
import { applyStyleEdit } from 'renderer/style/edits'
import { sampleStyle, sampleTextStyle } from 'renderer/style/testing/sampleStyle'

const rounds = 6
const steps = 30
const frame = () => new Promise((drawn) => requestAnimationFrame(drawn))
const tiers = ['main', 'supporting', 'accent', 'available'] as const

/** Twelve colours of five shades each. */
const families = Array.from({ length: 12 }, (_, index): ColorFamily => {
  const ramp = `colour-${index}`
  const colors = Array.from({ length: 5 }, (_, step) => `${ramp}.${step + 1}00`)
  const names = { ramp, rampName: ramp, name: ramp }
  return { id: ramp, key: colors[2]!, colors, tier: tiers[index % 4]!, note: null, roleNote: '', ...names }
})
/**
 * The ids carry the step after a dot, and the slice takes it off again: `colour-3.200` gives
 * `200`. Of all 60 swatches only the third of the first family has a role.
 */
const swatches = families.flatMap(({ ramp, colors }, family) =>
  colors.map(
    (id, step): Swatch => ({
      id,
      ramp,
      step: id.slice(ramp.length + 1),
      name: id,
      hex: `#${(0x100000 + family * 0x0d1521 + step * 0x1a1a1a).toString(16)}`,
      roles: family === 0 && step === 2 ? [{ scheme: 'light', role: 'accent' }] : [],
      semanticRoles: [],
      found: null,
      provisional: false,
    }),
  ),
)
const ownRoles = Array.from({ length: 8 }, (_, index): TextStyle => sampleTextStyle(`note-${index}`, { ratio: 1 }))
const style: StyleDocument = {
  ...sampleStyle,
  swatches,
  colorUse: { light: families, dark: families },
  textStyles: [...sampleStyle.textStyles, ...ownRoles],
  logo: { logos: [] },
  imagery: {
    ...sampleStyle.imagery!,
    images: Array.from({ length: 40 }, (_, index) => ({
      index,
      file: `images/${index}.jpg`,
      role: null,
      generated: false,
    })),
  },
}

/** A photograph as far as its decoder can tell. */
async function photograph(width: number, height: number): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  // Covers the canvas with 4,000 overlapping rectangles, 90 to 259 wide and 70 to 199 high, so
  // that the JPEG has edges to decode and not one plain area. Nothing is random, so each run gets
  // the same picture.
  for (let stroke = 0; stroke < 4000; stroke++) {
    context.fillStyle = `hsl(${(stroke * 47) % 360} 60% ${20 + ((stroke * 13) % 60)}%)`
    context.fillRect((stroke * 911) % width, (stroke * 577) % height, 90 + (stroke % 170), 70 + (stroke % 130))
  }
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })
}

/** Every load has an address of its own, so that nothing was decoded before. */
const freshAddress = async (picture: Blob) => URL.createObjectURL(new Blob([await picture.arrayBuffer()]))

async function timeOf(task: () => Promise<unknown>): Promise<number> {
  const start = performance.now()
  await task()
  return performance.now() - start
}

/** The studio's host as far as the panel asks it, and the addresses of pictures, as its start-up script gives them to a browser. */
function standInForHost(addresses: ReadonlyMap<string, string>): void {
  // Taken before the method is replaced below; calling the replacement from within itself would
  // never end.
  const { setAttribute } = Element.prototype
  const setSource = function (this: Element, address: string) {
    // `images/3.jpg` gives `3`, whose address is looked up at that moment, so each round can put
    // new ones into the map. An address of another form, such as that of a blob, passes unchanged.
    const picture = /images\/(\d+)\.jpg$/.exec(address)?.[1]
    setAttribute.call(this, 'src', picture ? (addresses.get(picture) ?? '') : address)
  }
  // A source can be set as a property or as an attribute, so both ways have to lead through
  // `setSource`.
  Object.defineProperty(HTMLImageElement.prototype, 'src', { set: setSource })
  Element.prototype.setAttribute = function (name, value) {
    if (name === 'src') setSource.call(this, value)
    else setAttribute.call(this, name, value)
  }
  // Edits build on each other here, and one that yields no new document leaves the last in place.
  // Opening the style answers with the current state.
  let stored = style
  window.brisel = {
    invoke: async (channel: string, payload: { readonly edit: StyleEdit }) => {
      if (channel === 'brandEdit') stored = applyStyleEdit(stored, payload.edit) ?? stored
      return channel === 'brandOpen' ? { canvas: stored, systemFonts: [] } : undefined
    },
    subscribe: () => () => {},
    filePaths: () => [],
  } as unknown as typeof window.brisel
}

const find = <Found extends Element = HTMLElement>(selector: string) => document.querySelector<Found>(selector)!

/** Milliseconds until the sheet stands there with its pictures, and until its largest picture does alone. */
export async function open(): Promise<{ readonly sheet: number; readonly largestPicture: number }> {
  const addresses = new Map<string, string>()
  standInForHost(addresses)
  const [large, small] = await Promise.all([photograph(5000, 3400), photograph(1200, 900)])
  const box = document.body.appendChild(document.createElement('div'))
  box.className = 'app'
  box.style.cssText = 'width: 1300px; height: 900px'
  let root: Root | undefined
  const openPanel = async () => {
    root = createRoot(box)
    root.render(
      <StylePanel
        summary={{ id: 'style', name: 'Large', snapshot: '1', updatedAt: 1 } as never}
        progress={{}}
        usage={null}
        onError={() => {}}
        onDeleted={() => {}}
      />,
    )
    // `find` gives null until the panel has drawn its images, despite its type. Timers ask more
    // often than frames would, so the wait adds little to the measured time.
    while (!find('.sc-image')) await new Promise((resolve) => setTimeout(resolve))
    // The others are decoded beside it while the sheet is painted.
    await find<HTMLImageElement>('.sc-image img').decode()
  }
  const best = { sheet: Number.POSITIVE_INFINITY, largestPicture: Number.POSITIVE_INFINITY }
  for (let round = 0; round < rounds; round++) {
    // The panel of the round before goes first, outside the timing. In the first round there is
    // none.
    root?.unmount()
    // Those that the sheet shows.
    for (const index of [0, 1, 2, 3, 4]) addresses.set(String(index), await freshAddress(index ? small : large))
    const alone = new Image()
    const address = await freshAddress(large)
    const showPicture = () => {
      alone.src = address
      return alone.decode()
    }
    // The large picture has one address here and another in the sheet, so decoding it here does
    // not spare the sheet the work.
    best.largestPicture = Math.min(best.largestPicture, await timeOf(showPicture))
    best.sheet = Math.min(best.sheet, await timeOf(openPanel))
  }
  return best
}

/** Frame by frame; the sheet has to show each step. */
async function takeSteps(act: (step: number) => void, shown: () => unknown): Promise<number> {
  // Each `act` has to change what `shown` returns, since the loop waits for a difference without
  // any time limit. The extra frame after it lets the change be painted before the next step.
  for (let step = 0; step < steps; step++) {
    const before = shown()
    act(step)
    while (shown() === before) await frame()
    await frame()
  }
  return steps
}

export async function edit(): Promise<number> {
  find('#text-display').click()
  await frame()
  const size = find('.style-inspector [aria-label="Size"]')
  // The keys alternate between down and up, so the size goes back and forth by a step and the
  // heading's style changes each time.
  return takeSteps(
    (step) =>
      size.dispatchEvent(new KeyboardEvent('keydown', { key: step % 2 ? 'ArrowUp' : 'ArrowDown', bubbles: true })),
    () => find('#text-display h2').getAttribute('style'),
  )
}

export async function drag(): Promise<number> {
  // The inspector of what is out of sight stays away.
  const swatch = find('.sc-swatch')
  swatch.scrollIntoView()
  swatch.click()
  while (!find('.style-picker-area')) await frame()
  const area = find('.style-picker-area')
  // The browser refuses to capture a pointer that it does not know, and the events made here
  // belong to no real one. An empty method keeps the panel's call from throwing.
  area.setPointerCapture = () => {}
  const { left, top, width, height } = area.getBoundingClientRect()
  const pointer = (type: string, step: number) => {
    // Each step moves 1% of the width to the right: the press at step -1 lies at 19%, the first
    // move at 20% and the last of the 30 at 49%. No two neighbouring steps share a place, so each
    // picks another colour.
    const clientX = left + ((step % 50) + 20) * (width / 100)
    area.dispatchEvent(new PointerEvent(type, { bubbles: true, buttons: 1, clientX, clientY: top + height / 3 }))
  }
  pointer('pointerdown', -1)
  return takeSteps(
    (step) => pointer('pointermove', step),
    () => swatch.getAttribute('style'),
  )
}
