import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { withEngine } from 'editor-kit/ui/design-system'
import { observer } from 'mobx-react-lite'
import { type ComponentProps, createElement, type ReactNode, Suspense, use } from 'react'

/**
 * Makes a part of an inspector, which is given the editor's `engine`: it is drawn again when a value of the engine or of a store that it
 * has read changes, and not at all while the block that it is given doesn't exist.
 */
export const followsDesign = <Props extends object>(render: (props: Props & { engine: TrelvoEngine }) => ReactNode) => {
  const part = withEngine<Props>(({ engine, ...props }) => {
    if (!engine) return undefined
    // A store or the language may draw the part before the design's next update takes it away.
    while (isGone(engine, props)) use(engine.reactor.nextReaction)
    return render({ ...props, engine } as never)
  })
  part.displayName = render.name
  const following = observer(part)
  return (props: ComponentProps<typeof part>) => {
    const element = createElement(following, props)
    return 'block' in props ? <Suspense>{element}</Suspense> : element
  }
}

const isGone = ({ block: api }: TrelvoEngine, { block }: { readonly block?: BlockId }) =>
  block !== undefined && !api.isValid(block)
