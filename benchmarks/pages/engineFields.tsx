/*
 * Draws fields that are bound to an engine's blocks and counts how often the position fields
 * render when a value of the first block changes. `show` has to come first: it creates the engine,
 * the mounted parts and the blocks once, then swaps the interface drawn beside the design. `act`
 * performs one deed, checks that it reached the engine, and waits for the renders that follow.
 * Deeds either write to the engine directly or send DOM events to the field that is shown.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, RGBA } from 'editor-kit/module'
import { hsvToRgb, rgbToHsv } from 'editor-kit/ui/design-rules'
import {
  NumberField,
  SaturationBrightnessSelector,
  SliderField,
  StepperNumberField,
  withEngine,
} from 'editor-kit/ui/design-system'
import { type MountedParts, mountParts } from 'editor-kit/ui/testing/mountParts'
import { frames } from './common/frames'

const blockCount = 1000
const shownCount = 500
const width = { min: 10, max: 1000 }
const colorOf = 'fill/color/value'

let engine: TrelvoEngine
let blocks: readonly BlockId[]
let parts: MountedParts
let renders = 0

interface ShownBlock {
  readonly id: BlockId
  readonly engine: TrelvoEngine | undefined
}

const Position = withEngine(({ id }: ShownBlock) => {
  // Only this component counts, so `act` answers 0 while another interface is shown.
  renders++
  return <NumberField value={engine.block.getPositionX(id)} onWrite={(x) => engine.block.setPositionX(id, x)} />
})
const WidthSlider = withEngine(({ id }: ShownBlock) => (
  <SliderField spec={width} value={engine.block.getWidth(id)} onWrite={(next) => engine.block.setWidth(id, next)} />
))
const WidthStepper = withEngine(({ id }: ShownBlock) => (
  <StepperNumberField
    spec={width}
    value={engine.block.getWidth(id)}
    onWrite={(next) => engine.block.setWidth(id, next)}
  />
))
const Shades = withEngine(({ id }: ShownBlock) => {
  const fill = engine.block.getFill(id)
  const color = engine.block.getColor(fill, colorOf) as RGBA
  // The old colour is spread first, so any channel that `hsvToRgb` leaves out keeps its value.
  return (
    <SaturationBrightnessSelector
      value={rgbToHsv(color)}
      onChange={(next) => engine.block.setColor(fill, colorOf, { ...color, ...hsvToRgb(next) })}
    />
  )
})

/** What is shown beside the design. */
const interfaces = {
  nothing: () => null,
  values: () => (
    <div style={{ height: 400, overflow: 'auto' }}>
      {blocks.slice(0, shownCount).map((id) => (
        <Position key={id} id={id} />
      ))}
    </div>
  ),
  slider: () => <WidthSlider id={blocks[0]!} />,
  stepper: () => <WidthStepper id={blocks[0]!} />,
  shades: () => (
    <div style={{ width: 264 }}>
      <Shades id={blocks[0]!} />
    </div>
  ),
}

/** One write each, by the person's hand or without an interface. */
const deeds = {
  // Steps start at 0 and have to change from call to call, since writing the value already there
  // makes `act` throw. For `resize`, step 0 writes 11, one more than the 10 that `show` sets.
  move: (step: number) => engine.block.setPositionX(blocks[0]!, 1 + step),
  resize: (step: number) => engine.block.setWidth(blocks[0]!, width.min + 1 + step),
  // Needs the slider to be shown. The press is sent at step 0 alone, and later steps continue the
  // same drag.
  drag(step: number) {
    const range = parts.root.querySelector<HTMLInputElement>('[type=range]')!
    if (step === 0) range.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
    // React replaces the `value` setter on the element to track it. Calling the prototype's setter
    // goes past that tracking, so React takes the input event for a real change.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(range, `${width.min + 1 + step}`)
    range.dispatchEvent(new Event('input', { bubbles: true }))
  },
  pick(step: number) {
    const area = parts.root.querySelector('[role=slider]')!
    const place = { clientX: 40 + 5 * step, clientY: area.getBoundingClientRect().top + 20 }
    area.dispatchEvent(
      new PointerEvent(step === 0 ? 'pointerdown' : 'pointermove', { ...place, bubbles: true, composed: true }),
    )
  },
  paint(step: number) {
    engine.block.setColor(engine.block.getFill(blocks[0]!), colorOf, { r: 0.2 + step / 100, g: 0.2, b: 0.2, a: 1 })
  },
  step: () => parts.root.querySelector<HTMLButtonElement>('[name$=increment]')!.click(),
}

export async function show(name: keyof typeof interfaces): Promise<void> {
  if (!engine) {
    engine = await TrelvoEngine.init({ baseURL: new URL('assets/', document.baseURI).href })
    const design = document.body.appendChild(document.createElement('main'))
    design.style.height = '500px'
    design.append(engine.element!)
  }
  parts ??= await mountParts(document.body.appendChild(document.createElement('div')), { engine })
  blocks ??= addBlocks()
  // Must follow `addBlocks` and precede the drawing, so that the fields start at the minimum.
  // Position and colour are not reset and carry over from earlier deeds.
  engine.block.setWidth(blocks[0]!, width.min)
  parts.draw(interfaces[name]())
  await settled()
}

/** Answers how many parts rendered for it. */
export async function act(deed: keyof typeof deeds, step: number, pause = 0): Promise<number> {
  renders = 0
  const before = writtenValues()
  deeds[deed](step)
  // Compared before anything is awaited, so a deed has to write synchronously, within its event
  // handlers.
  if (writtenValues() === before) throw new Error(`"${deed}" wrote nothing.`)
  await settled(pause)
  return renders
}

/**
 * Covers the first block's x, width and fill colour. A deed that writes something else needs its
 * value added here, or `act` will throw.
 */
function writtenValues(): string {
  const { block } = engine
  const color = block.getColorRGBA(block.getFill(blocks[0]!), colorOf)
  return [block.getPositionX(blocks[0]!), block.getWidth(blocks[0]!), ...Object.values(color)].join(' ')
}

async function settled(pause = 0): Promise<void> {
  await frames(2)
  await new Promise((resolve) => setTimeout(resolve, pause))
}

function addBlocks(): readonly BlockId[] {
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  return Array.from({ length: blockCount }, () => {
    const id = block.create('graphic')
    block.setShape(id, block.createShape('rect'))
    block.setFill(id, block.createFill('color'))
    block.appendChild(page, id)
    return id
  })
}
