/*
 * Two quick actions that turn a whole page into one picture and have it generated anew on a page
 * of its own. They share their conditions and looks, and both end in `remixInto`; one sends a
 * fixed prompt, the other what the person types.
 */
import type { GenerationResult } from 'ai-plugins/core'
import type { TrelvoEngine } from 'editor-kit/engine'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { actionButton, type ControlContext, firstSelected, promptForm, type QuickActionSpec } from '../../quick-actions'
import { generateInto } from './generateInto'

const remix = {
  kind: 'image',
  // Exactly one block may be selected, and it must be a page. An empty selection gives undefined
  // and is refused.
  enable: ({ engine }: { readonly engine: TrelvoEngine }) => {
    const [selected, ...others] = engine.block.findAllSelected()
    return selected !== undefined && others.length === 0 && isPageBlock(engine, selected)
  },
  scopes: ['lifecycle/duplicate'],
  defaults: { confirmation: false, lock: false },
} as const
const look = { icon: '@zelvan/Sparkle', failure: 'Failed to remix page. Please try again.' }

export const remixPage: QuickActionSpec = {
  ...remix,
  name: 'remixPage',
  texts: { label: 'Turn Page into Image' },
  control: actionButton({
    ...look,
    act: (context) => remixInto(context, "Follow instructions but don't add the instructions for the image"),
  }),
}

/** Shown only where a host's order of the menu names it. */
export const remixPageWithPrompt: QuickActionSpec = {
  ...remix,
  name: 'remixPageWithPrompt',
  texts: {
    label: 'Remix Page...',
    placeholder: 'e.g. rearrange the layout to...',
    others: { prompt: 'Remix Page Prompt', apply: 'Remix' },
  },
  control: promptForm({ ...look, act: remixInto }),
}

/** Shows the whole page as one picture on a copy of it, which then gets the result. */
async function remixInto(context: ControlContext, prompt: string): Promise<GenerationResult> {
  const { engine } = context
  const { block, scene } = engine
  const page = firstSelected(engine)
  // Exported before anything is added, so a failing export leaves the design as it was.
  // `makePlace` also has to return at once and couldn't wait for it.
  const uri = URL.createObjectURL(await block.export(page))
  const makePlace = () => {
    const made = block.duplicate(page)
    // The exported picture already shows these children, so the copy keeps only the page itself.
    for (const child of block.getChildren(made)) block.destroy(child)

    const target = block.create('graphic')
    block.setShape(target, block.createShape('rect'))
    block.appendChild(made, target)
    block.setWidth(target, block.getFrameWidth(page))
    block.setHeight(target, block.getFrameHeight(page))
    // Positions count from the parent, so 0, 0 with the size of the page covers the new page
    // wherever it lies in the scene.
    block.setPositionX(target, 0)
    block.setPositionY(target, 0)
    const fill = block.createFill('image')
    block.setFill(target, fill)
    // Until the result arrives, the new page looks like the old one.
    block.setString(fill, 'fill/image/imageFileURI', uri)
    block.select(target)
    // Not awaited, and a failure is ignored: the zoom is a convenience that must not stop the
    // generation.
    scene.zoomToBlock(target).catch(() => {})
    // The result goes into the picture, but without one the whole new page has to go, not just the
    // picture on it.
    return { made, target }
  }
  return generateInto(context, makePlace, async () => ({ prompt, uri }))
}
