import { createRoot, type Root } from 'react-dom/client'
import type { ColorFamily, StyleDocument, Swatch, TextStyle } from 'renderer/bridge'
import { StylePanel } from 'renderer/style'
import { sampleStyle, sampleTextStyle } from 'renderer/style/testing/sampleStyle'

const rounds = 7
const steps = 60
const tiers = ['main', 'supporting', 'accent', 'available'] as const

/** Twelve colours of five shades each. */
const families = Array.from({ length: 12 }, (_, index): ColorFamily => {
  // Family 3 has the colours `colour-3.100` to `colour-3.500`, with `colour-3.300` as its key. The
  // tiers repeat every four families, which puts three in each.
  const ramp = `colour-${index}`
  const colors = Array.from({ length: 5 }, (_, step) => `${ramp}.${step + 1}00`)
  const names = { ramp, rampName: ramp, name: ramp }
  return { id: ramp, key: colors[2]!, colors, tier: tiers[index % 4]!, note: null, roleNote: '', ...names }
})
/**
 * A swatch's step is what follows the ramp and its dot: `colour-3.100` gives `100`. Only
 * `colour-0.300` has a role.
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
  // Multiples and remainders stand in for random numbers, so every run draws the same picture.
  // Stroke 1 has hue 47 and lightness 33% and lies at 911, 577.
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

export default async function measure() {
  const [large, small] = await Promise.all([photograph(5000, 3400), photograph(1200, 900)])
  let addresses = new Map<string, string>()
  // The host's addresses of pictures, as the studio's start-up script gives them to a browser.
  const { setAttribute } = Element.prototype
  // `images/7.jpg` is looked up as `7` in the current `addresses`; an address of another form,
  // such as that of a blob, passes unchanged.
  const setSource = function (this: Element, address: string) {
    const picture = /images\/(\d+)\.jpg$/.exec(address)?.[1]
    setAttribute.call(this, 'src', picture ? (addresses.get(picture) ?? '') : address)
  }
  Object.defineProperty(HTMLImageElement.prototype, 'src', { set: setSource })
  // React sets `src` through this method and plain code through the property, so both are
  // redirected. The original method, kept above, does the writing, or the two would call each
  // other without end.
  Element.prototype.setAttribute = function (name, value) {
    if (name === 'src') setSource.call(this, value)
    else setAttribute.call(this, name, value)
  }
  window.brisel = {
    invoke: async (channel: string) => (channel === 'brandOpen' ? { canvas: style, systemFonts: [] } : undefined),
    subscribe: () => () => {},
    filePaths: () => [],
  } as unknown as typeof window.brisel

  const box = document.body.appendChild(document.createElement('div'))
  box.className = 'app'
  box.style.cssText = 'width: 1300px; height: 900px'
  const open = async () => {
    const root = createRoot(box)
    root.render(
      <StylePanel
        summary={{ id: 'style', name: 'Large', snapshot: '1', updatedAt: 1 } as never}
        progress={{ finished: true, parts: { colors: 'found' } }}
        usage={null}
        onError={() => {}}
        onDeleted={() => {}}
      />,
    )
    // React renders later than `render` returns, so this waits for the first picture element. The
    // decoding that follows belongs to the opening time too.
    while (!box.querySelector('.sc-image')) await new Promise((resolve) => setTimeout(resolve))
    await Promise.all([...box.querySelectorAll<HTMLImageElement>('.sc-image img')].map((image) => image.decode()))
    return root
  }

  const opening = { sheet: Number.POSITIVE_INFINITY, largestPicture: Number.POSITIVE_INFINITY }
  let root: Root | undefined
  for (let round = 0; round < rounds; round++) {
    root?.unmount()
    // Only picture 0 is the large one; the other 39 are small. The map has to be in place before
    // `open`, which reads it as the images are set.
    const pictures = await Promise.all(style.imagery!.images.map(({ index }) => freshAddress(index ? small : large)))
    addresses = new Map(pictures.map((address, index) => [String(index), address]))
    const alone = new Image()
    // An address apart from the sheet's, so that decoding this one doesn't spare the sheet the
    // work.
    const address = await freshAddress(large)
    const largestPicture = await timeOf(() => {
      alone.src = address
      return alone.decode()
    })
    const sheet = await timeOf(async () => {
      root = await open()
    })
    // The fastest round counts, as other work on the machine can only add time.
    opening.largestPicture = Math.min(opening.largestPicture, largestPicture)
    opening.sheet = Math.min(opening.sheet, sheet)
  }

  /** The median of what one step costs until it is laid out; it has to be seen by then. */
  const stepTime = async (act: (step: number) => void, read: () => unknown) => {
    const times: number[] = []
    for (let step = 0; step < steps; step++) {
      const before = read()
      const start = performance.now()
      act(step)
      // Lets updates that wait in microtasks run within the measured time.
      await Promise.resolve()
      // Reading the height forces the layout now, so its cost is measured as well.
      void box.offsetHeight
      times.push(performance.now() - start)
      if (read() === before) throw new Error('The sheet did not follow in the same frame.')
      await new Promise((drawn) => requestAnimationFrame(drawn))
    }
    // Of 60 sorted times this takes index 30, the upper of the two in the middle.
    return times.sort((a, b) => a - b)[steps / 2]!
  }
  const wait = () => new Promise((resolve) => setTimeout(resolve, 100))

  box.querySelector<HTMLElement>('#text-display')!.click()
  await wait()
  const size = box.querySelector<HTMLInputElement>('.style-inspector [aria-label="Size"]')!
  const edit = await stepTime(
    (step) => {
      // Down and up take turns, so each step changes the size without drifting towards a limit.
      size.dispatchEvent(new KeyboardEvent('keydown', { key: step % 2 ? 'ArrowUp' : 'ArrowDown', bubbles: true }))
    },
    () => box.querySelector('#text-display h2')!.getAttribute('style'),
  )

  box.querySelector<HTMLElement>('.sc-swatch')!.click()
  await wait()
  const area = box.querySelector<HTMLElement>('.style-picker-area')!
  // The browser refuses to capture a pointer that isn't active, and these events are made by
  // script.
  area.setPointerCapture = () => {}
  const { left, top, width, height } = area.getBoundingClientRect()
  // Runs from 20% to 69% of the width and starts over after 50 steps, so neighbouring steps
  // differ. The press at step -1 lies at 19%, apart from the first move.
  const pointer = (type: string, step: number) =>
    area.dispatchEvent(
      new PointerEvent(type, {
        bubbles: true,
        buttons: 1,
        clientX: left + ((step % 50) + 20) * (width / 100),
        clientY: top + height / 3,
      }),
    )
  pointer('pointerdown', -1)
  const dragStep = await stepTime(
    (step) => pointer('pointermove', step),
    () => box.querySelector('.sc-swatch')!.getAttribute('style'),
  )
  return { opening, edit, dragStep }
}
