import { clamp } from 'basics/numbers'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

export type StackedLayout = 'HorizontalStack' | 'VerticalStack'

interface StackSpacing {
  readonly spacing: number
  /** In pixels of the screen rather than in the design's unit. */
  readonly inScreenspace: boolean
}

interface LayoutStack extends StackSpacing {
  readonly id: BlockId
}

type Design = Pick<TrelvoEngine, 'block' | 'scene'>
type Point = Readonly<Record<'x' | 'y', number>>

export const largestSpacing = 10_000
const usualSpacing: StackSpacing = { spacing: 35, inScreenspace: true }
const savedSpacing = { spacing: 'stackSpacing/spacing', inScreenspace: 'stackSpacing/inScreenspace' }
const savedPosition = { x: 'freeLayout/positionX', y: 'freeLayout/positionY' }

export const clampStackSpacing = (spacing: number): number => clamp(spacing, 0, largestSpacing)

function stacksOf({ block, scene }: Design): readonly BlockId[] {
  const root = scene.get()
  return root === null ? [] : block.findByType('stack').filter((stack) => block.getParent(stack) === root)
}

/** The block that lays out the pages; pages that lie freely have none. */
function findLayoutStack(engine: Design): LayoutStack | undefined {
  const { block, scene } = engine
  const root = scene.get()
  if (root === null || block.getEnum(root, 'scene/layout') === 'Free') return undefined
  const [id] = stacksOf(engine)
  if (id === undefined) return undefined
  return {
    id,
    spacing: block.getFloat(id, 'stack/spacing'),
    inScreenspace: block.getBool(id, 'stack/spacingInScreenspace'),
  }
}

/** The same where there is space between pages to speak of. */
export function findSpacingStack(engine: Design): LayoutStack | undefined {
  const stack = findLayoutStack(engine)
  if (!stack || engine.scene.getLayout() === 'DepthStack') return undefined
  return engine.block.getChildren(stack.id).length > 1 ? stack : undefined
}

/** The space between pages in a row or column: that of now, or of the last time. */
export function readStackSpacing(engine: Design): StackSpacing {
  const stack = findLayoutStack(engine)
  if (stack) return { spacing: clampStackSpacing(stack.spacing), inScreenspace: stack.inScreenspace }
  const root = engine.scene.get()
  const spacing = root === null ? undefined : readNumber(engine, root, savedSpacing.spacing)
  const flag = root !== null && readText(engine, root, savedSpacing.inScreenspace)
  if (spacing === undefined || (flag !== 'true' && flag !== 'false')) return usualSpacing
  return { spacing: clampStackSpacing(spacing), inScreenspace: flag === 'true' }
}

/** Lets pages lie in a row or column. Where they lay freely is kept for the way back. */
export async function switchToStack(engine: TrelvoEngine, layout: StackedLayout): Promise<void> {
  const { block, scene } = engine
  const root = scene.get()
  if (root === null) return
  const { spacing, inScreenspace } = readStackSpacing(engine)
  if (scene.getLayout() === 'Free') {
    for (const page of scene.getPages()) {
      block.setMetadata(page, savedPosition.x, String(block.getPositionX(page)))
      block.setMetadata(page, savedPosition.y, String(block.getPositionY(page)))
    }
    block.setBool(root, 'scene/extendedPanningArea', false)
  }
  await engine._legacyApi.changeSceneLayout(root, layout, spacing, inScreenspace)
}

/** Lets pages lie anywhere: where they lay freely before, or where the row or column had put them. */
export function switchToFreeLayout(engine: TrelvoEngine): void {
  const { block, scene } = engine
  const root = scene.get()
  if (root === null) return
  const stacks = stacksOf(engine)
  const places = stacks
    .flatMap((stack) => block.getChildren(stack))
    .map((page): readonly [BlockId, Point] => [
      page,
      {
        x: readNumber(engine, page, savedPosition.x) ?? block.getFrameX(page),
        y: readNumber(engine, page, savedPosition.y) ?? block.getFrameY(page),
      },
    ])
  const stack = findLayoutStack(engine)
  if (stack) {
    block.setMetadata(root, savedSpacing.spacing, String(stack.spacing))
    block.setMetadata(root, savedSpacing.inScreenspace, String(stack.inScreenspace))
  }
  block.setEnum(root, 'scene/layout', 'Free')
  block.setBool(root, 'scene/extendedPanningArea', true)
  for (const [page] of places) block.appendChild(root, page)
  for (const stack of stacks) block.destroy(stack)
  for (const [page, { x, y }] of places) {
    block.setPositionXMode(page, 'Absolute')
    block.setPositionYMode(page, 'Absolute')
    block.setPositionX(page, x)
    block.setPositionY(page, y)
  }
}

const readText = ({ block }: Design, id: BlockId, key: string): string | undefined =>
  block.hasMetadata(id, key) ? block.getMetadata(id, key) : undefined

/** Designs come from anywhere: what is no number counts as not there. */
function readNumber(engine: Design, id: BlockId, key: string): number | undefined {
  const text = readText(engine, id, key)
  const value = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(value) ? value : undefined
}
