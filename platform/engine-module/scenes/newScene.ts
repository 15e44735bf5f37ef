import type { DesignUnit, FontSizeUnit, SceneLayout } from 'editor-kit/module'
import { appendChild, type Block, childrenOf, destroy, parentOf } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { keptValue } from '../properties'
import { designType } from '../schema'

/**
 * An empty scene with its camera, and a stack when it lays its pages out. It takes the place of the present one. What `furnish`
 * puts into it is there from the beginning, and cannot be undone.
 */
export function newScene(
  engine: Engine,
  layout: SceneLayout,
  designUnit: DesignUnit = 'Pixel',
  fontSizeUnit: FontSizeUnit = 'Point',
  furnish: (scene: Block) => void = () => {},
): Block {
  const { blocks } = engine
  const kept = {
    layout: keptValue('scene/layout', layout),
    designUnit: keptValue('designUnit', designUnit),
    fontSizeUnit: keptValue('fontSizeUnit', fontSizeUnit),
  }
  return replaceScene(engine, () => {
    const scene = blocks.create(designType('scene'))
    blocks.write(scene, 'designUnit', kept.designUnit)
    blocks.write(scene, 'fontSizeUnit', kept.fontSizeUnit)
    if (designUnit !== 'Pixel') blocks.write(scene, 'scene/dpi', 300)
    appendChild(blocks, scene, blocks.create(designType('camera')))
    layOutPages(engine, scene, kept.layout)
    furnish(scene)
    return scene
  })
}

/**
 * Puts another scene in the place of the present one, with nothing selected and nothing to undo. The present one is gone by the
 * time of `make`, so that whatever might be refused has to be checked before.
 */
export function replaceScene(engine: Engine, make: () => Block): Block {
  const { blocks, events, histories, modes, viewpoint } = engine
  viewpoint.leaveScene()
  return histories.restartWith(() => {
    for (const former of [...blocks.ofType('scene')]) destroy(blocks, former)
    const scene = make()
    blocks.write(blocks.document, 'selection', [])
    modes.set('Transform')
    events.activeScene.announce()
    return scene
  })
}

/** Puts the pages into a stack, or writes the places that it gave them into the pages. */
export function layOutPages(engine: Engine, scene: Block, layout: SceneLayout): void {
  const { blocks, geometry } = engine
  const children = childrenOf(blocks, scene)
  const stack = children.find(({ type }) => type.name === 'stack')
  if (layout === 'Free') {
    const places = pagesOf(engine, scene).map((page) => [page, geometry.frame(page)] as const)
    blocks.write(scene, 'scene/layout', layout)
    for (const [page, { x, y }] of places) {
      blocks.write(page, 'x', Math.fround(x))
      blocks.write(page, 'y', Math.fround(y))
    }
    return
  }
  const target = stack ?? blocks.create(designType('stack'))
  if (!parentOf(blocks, target)) appendChild(blocks, scene, target)
  for (const page of children) if (page.type.name === 'page') appendChild(blocks, target, page)
  blocks.write(scene, 'scene/layout', layout)
}

/** In scene order, wherever they stand. */
export const pagesOf = ({ blocks }: Engine, scene: Block): Block[] =>
  childrenOf(blocks, scene)
    .flatMap((child) => (child.type.name === 'stack' ? childrenOf(blocks, child) : [child]))
    .filter(({ type }) => type.name === 'page')

export function needScene({ blocks }: Engine, id: number | undefined | null): Block {
  const scene = blocks.get(id ?? 0)
  if (scene?.type.name !== 'scene') throw new Failure('There is no scene.')
  return scene
}
