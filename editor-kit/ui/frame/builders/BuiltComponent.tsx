import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BuilderRenderFunction, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { useMemo } from 'react'
import type { BuilderContext, BuilderType } from './Builder'
import { BuilderRenderHost } from './BuilderRenderHost'

/** What a place makes of the items that are declared in it. */
export interface BuilderPlace {
  readonly builder: BuilderType
  readonly experimentalBuilder: BuilderType
  /** The dock's own looks. */
  readonly looks?: Pick<BuilderContext, 'hideLabels' | 'iconSize' | 'orientation'>
}

interface BuiltComponentProps extends BuilderPlace {
  readonly componentId: string
  readonly render: BuilderRenderFunction
  readonly payload: object
}

/** Runs the render function of a registered component or panel with the builders of its place. */
export function BuiltComponent({ render, payload, ...place }: BuiltComponentProps) {
  const { createBuilder, createExperimentalBuilder } = useBuilderContext(place)
  return (
    <BuilderRenderHost
      builderRenderFunction={render}
      createBuilder={createBuilder}
      createExperimentalBuilder={createExperimentalBuilder}
      payload={payload}
    />
  )
}

/** The context stays the same, so that its hosts run again only for what they have read. */
export function useBuilderContext({
  componentId,
  builder: AreaBuilder,
  experimentalBuilder: AreaExperimentalBuilder,
  looks,
}: BuilderPlace & { readonly componentId: string }): BuilderContext {
  const userInterfaceStore = useUserInterfaceStore()
  const trelvo = useEditorSDK()
  const t = useTranslate()
  return useMemo(() => {
    const context: BuilderContext = {
      ...looks,
      componentId,
      userInterfaceStore,
      createBuilder: (state) => new AreaBuilder(state, t, context, trelvo.engine, trelvo),
      createExperimentalBuilder: (state) => new AreaExperimentalBuilder(state, t, context, trelvo.engine, trelvo),
    }
    return context
  }, [componentId, AreaBuilder, AreaExperimentalBuilder, looks, userInterfaceStore, trelvo, t])
}
