import type { TrelvoEngine } from 'editor-kit/engine'
import { withEngine } from 'editor-kit/ui/design-system'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'

/** Makes a part of an inspector: it is drawn again when a value of the engine or of a store that it has read changes. */
export const followsDesign = <Props extends object>(render: (props: Props & { engine: TrelvoEngine }) => ReactNode) => {
  const Part = withEngine<Props>(({ engine, ...props }) => engine && render({ ...props, engine } as never))
  Part.displayName = render.name
  return observer(Part)
}
