/*
 * Mounts number and slider fields over 500 blocks of one engine page, performs single writes, and
 * counts how many position fields render in response. `show` has to run first: it makes the
 * engine, the mount and the blocks on its first call, keeps them for later ones, and draws one of
 * the named interfaces. `act` then carries out one deed by name and gives the count.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { NumberField, SliderField, StepperNumberField, withEngine } from 'editor-kit/ui/design-system'
import { type MountedParts, mountParts } from 'editor-kit/ui/testing/mountParts'
import type { ReactNode } from 'react'

const blockCount = 500
const width = { min: 10, max: 1000 }

let engine: TrelvoEngine
let blocks: readonly BlockId[]
let parts: MountedParts
/**
 * Only `Position` adds to it; the width slider and stepper leave it as it is.
 */
let renders = 0

interface ShownBlock {
  readonly id: BlockId
  readonly engine: TrelvoEngine | undefined
}

const Position = withEngine(({ id }: ShownBlock) => {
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

/** What is shown beside the design. */
const interfaces: Readonly<Record<string, () => ReactNode>> = {
  nothing: () => null,
  values: () => (
    <div style={{ height: 400, overflow: 'auto' }}>
      {blocks.map((id) => (
        <Position key={id} id={id} />
      ))}
    </div>
  ),
  slider: () => <WidthSlider id={blocks[0]} />,
  stepper: () => <WidthStepper id={blocks[0]} />,
}

/** One write each, by the person's hand or without an interface. */
const deeds = {
  move: (step: number) => engine.block.setPositionX(blocks[0], 1 + step),
  // Step 0 writes 11, one above the width that `show` sets, so that even the first write is a
  // change.
  resize: (step: number) => engine.block.setWidth(blocks[0], width.min + 1 + step),
  drag(step: number) {
    const range = parts.root.querySelector<HTMLInputElement>('[type=range]')!
    // The press comes once, at step 0; later steps continue the same drag.
    if (step === 0) range.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
    // React puts its own `value` setter on the input to remember what it last saw. The prototype's
    // setter goes round it, so the `input` event counts as a change.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(range, `${width.min + 1 + step}`)
    range.dispatchEvent(new Event('input', { bubbles: true }))
  },
  step: () => parts.root.querySelector<HTMLButtonElement>('[name$=increment]')!.click(),
}

async function show(name: string): Promise<void> {
  if (!engine) {
    engine = await TrelvoEngine.init({ baseURL: new URL('assets/', document.baseURI).href })
    const design = document.body.appendChild(document.createElement('main'))
    design.style.height = '500px'
    design.append(engine.element!)
  }
  parts ??= await mountParts(document.body.appendChild(document.createElement('div')), { engine })
  blocks ??= addBlocks()
  // Puts the first block back to 10, whatever earlier deeds left.
  engine.block.setWidth(blocks[0], width.min)
  parts.draw(interfaces[name]())
  await settled()
}

/** Answers how many parts rendered for it. */
async function act(deed: keyof typeof deeds, step: number): Promise<number> {
  renders = 0
  const before = engine.block.getWidth(blocks[0])
  deeds[deed](step)
  // `move` writes a position, so the width can't vouch for it. Giving `resize` the same step twice
  // throws, since the width is 14 before and after a second step 3.
  if (deed !== 'move' && engine.block.getWidth(blocks[0]) === before) throw new Error(`"${deed}" wrote nothing.`)
  await settled()
  return renders
}

/**
 * Waits two frames and then a timer, so that work which a write has put off to a frame can still
 * be counted.
 */
async function settled(): Promise<void> {
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
  await new Promise((resolve) => setTimeout(resolve))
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

export default { show, act }
