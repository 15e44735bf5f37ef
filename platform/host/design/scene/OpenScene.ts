import { type Block, Blocks, makeScene, readText, sceneToText, subtree } from 'platform/engine-module/scene-form'

/** A design as the person left it, open to be read and changed. */
export interface OpenScene {
  readonly blocks: Blocks
  readonly scene: Block
}

export function openScene(text: string): OpenScene {
  const blocks = new Blocks()
  return { blocks, scene: makeScene(blocks, readText(text)) }
}

export const closeScene = ({ blocks, scene }: OpenScene): string => sceneToText(blocks, scene)

/** From the first to the last, as the person sees them. */
export const pagesIn = ({ blocks, scene }: OpenScene): readonly Block[] =>
  [...subtree(blocks, scene)].filter(({ type }) => type.name === 'page')

/** All that is to be seen or heard on a page, from the lowest up. */
export const contentsOf = ({ blocks }: OpenScene, page: Block): readonly Block[] =>
  [...subtree(blocks, page)].filter(({ type }) => ['text', 'graphic', 'audio'].includes(type.name))

/** The same of all pages. */
export const allContents = (open: OpenScene): readonly Block[] =>
  pagesIn(open).flatMap((page) => contentsOf(open, page))

export const isText = ({ type }: Block): boolean => type.name === 'text'
