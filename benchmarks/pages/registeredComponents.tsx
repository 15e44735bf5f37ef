/*
 * Draws 200 registered components beside a design of 1,000 blocks, and offers two changes to
 * measure: selecting another block and renaming one. `prepare` has to run first, since it sets up
 * the engine, the mounted parts and the blocks; later calls keep these and only exchange what is
 * drawn. `runs` counts the calls of the render functions, which lets `rename` tell how many a
 * single change sets off.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { BaseBuilder, type BuilderRenderContext, ExperimentalBuilder, OrderedComponents } from 'editor-kit/ui/frame'
import {
  type EditorStores,
  ExperimentalUserInterfaceStore,
  StoreProvider,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { type MountedParts, mountParts } from 'editor-kit/ui/testing/mountParts'
import { frames } from './common/frames'

const componentCount = 200
const blockCount = 1000

class BarBuilder extends BaseBuilder {
  protected readonly _name = 'BarBuilder'
}
class ExperimentalBarBuilder extends ExperimentalBuilder {
  protected readonly _name = 'experimental.BarBuilder'
}

let engine: TrelvoEngine
let parts: MountedParts
let blocks: readonly BlockId[]
let runs = 0

/** As the buttons of bars do: each asks whether it has something to do with the selection. */
const component =
  (index: number) =>
  ({ builder, engine: { block } }: BuilderRenderContext) => {
    runs++
    const [selected] = block.findAllSelected()
    if (selected === undefined) return
    const isAllowed = block.isAllowedByScope(selected, 'layer/move')
    // Only the component of index 0 reads a name, that of the first block, for its label.
    builder.Button('button', {
      label: index === 0 ? `${block.getName(blocks[0]!)}` : `Button ${index}`,
      isDisabled: !isAllowed,
      isActive: block.isVisible(selected),
    })
  }

/** A design of many blocks, with or without the components beside it. */
export async function prepare(isWithComponents: boolean): Promise<void> {
  // The order matters: the parts are mounted with this engine, and `addBlocks` creates its blocks
  // in it.
  engine ??= await TrelvoEngine.init({ baseURL: new URL('assets/', document.baseURI).href })
  parts ??= await mountParts(document.body.appendChild(document.createElement('div')), { engine })
  blocks ??= addBlocks()
  // Drawing null also takes away components that an earlier call has drawn.
  if (!isWithComponents) return parts.draw(null)
  const userInterfaceStore = new UserInterfaceStore()
  const components = Array.from({ length: componentCount }, (_, index) => ({ id: `component-${index}` }))
  for (const [index, { id }] of components.entries())
    userInterfaceStore.registerComponent(id, component(index) as never)
  const stores = { userInterfaceStore, experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore() }
  parts.draw(
    <StoreProvider {...(stores as EditorStores)}>
      <OrderedComponents
        order={{ components, hash: 1 }}
        builder={BarBuilder}
        experimentalBuilder={ExperimentalBarBuilder}
      />
    </StoreProvider>,
  )
}

export async function select(step: number): Promise<void> {
  // Strides of 7 meet every block once before any comes again, as 7 and 1,000 share no factor:
  // step 1 selects block 7, step 143 block 1.
  engine.block.select(blocks[(step * 7) % blockCount]!)
  await frames(3)
}

/** How many render functions run for a value that one of them reads. */
export async function rename(): Promise<number> {
  // Without a selection the components return before they read the name. The frames that `select`
  // waits for also let its own renders pass before the count starts at 0.
  await select(1)
  runs = 0
  // The time in the name makes it differ from that of an earlier call, so that there is a change
  // to react to.
  engine.block.setName(blocks[0]!, `Name ${performance.now()}`)
  await frames(3)
  return runs
}

function addBlocks(): readonly BlockId[] {
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  return Array.from({ length: blockCount }, () => {
    const id = block.create('graphic')
    block.appendChild(page, id)
    return id
  })
}
