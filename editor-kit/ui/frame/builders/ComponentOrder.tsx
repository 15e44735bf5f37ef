/*
 * Draws a free-standing order by running it through the same builder machinery that registered
 * components use. A context from useBuilderContext yields one builder, and _pushChildrenOrder has
 * it turn the entries into nodes as the children of a Section.
 */
import { classNames } from 'basics/react'
import type { ComponentOrder as Order } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import type { BuilderType } from './Builder'
import { BuilderRenderHost } from './BuilderRenderHost'
import { BuilderRenderState } from './BuilderRenderState'
import { useBuilderContext } from './BuiltComponent'
import collapsing from './CollapsingSeparators.module.css'
import styles from './ComponentOrder.module.css'
import { ExperimentalPanelBuilder } from './experimental/ExperimentalPanelBuilder'

interface ComponentOrderProps {
  readonly order: Order
  readonly hash: number
  readonly builderType: BuilderType
}

/** Draws an order that belongs to no registered component, such as that of a context menu. */
export const ComponentOrder = observer(function ComponentOrder({ order, hash, builderType }: ComponentOrderProps) {
  // The id is built from the hash, so the memoized context lasts as long as the hash and the
  // builder type stay the same.
  const context = useBuilderContext({
    componentId: `zv.zelvan.component.order.${hash}`,
    builder: builderType,
    experimentalBuilder: ExperimentalPanelBuilder,
  })
  // Made anew in each render, so that no nodes or ids collected in an earlier run carry over.
  const builder = context.createBuilder(new BuilderRenderState(BuilderRenderHost))
  return (
    <div className={classNames(styles.container, collapsing.row)}>
      {builder._pushChildrenOrder('Section', order).map(({ id, node }) => (
        <Fragment key={`${hash}-${id}`}>{node}</Fragment>
      ))}
    </div>
  )
})
