import type { TrelvoEngine } from 'editor-kit/engine'
import type { BuilderRenderFunction } from 'editor-kit/ui/stores'
import type { ComponentType, ReactNode } from 'react'
import type { Builder } from './Builder'

export type ItemColor = 'accent' | 'danger'

/** One declared item, ready to be drawn. */
export interface BuilderNode {
  /** Once in one pass of one host. */
  readonly id: string
  readonly type: string
  readonly focusable: boolean
  readonly color?: ItemColor
  readonly node: ReactNode
}

export type BuilderFactory = (state: BuilderRenderState) => Builder

export interface BuilderRenderHostProps {
  readonly builderRenderFunction: BuilderRenderFunction
  readonly createBuilder: BuilderFactory
  readonly createExperimentalBuilder: BuilderFactory
  readonly engine?: TrelvoEngine
  readonly payload?: unknown
}

/** Collects what one run of a render function declares. */
export class BuilderRenderState {
  renderedNodes: readonly BuilderNode[] = []
  private readonly usedIds = new Set<string>()
  private readonly nesting: string[] = []

  /** `Host` runs the render functions of components that are declared inside this one. */
  constructor(readonly Host: ComponentType<BuilderRenderHostProps>) {}

  /** Whether the node's id is the first of its kind; a second one is left out. */
  push(node: BuilderNode): boolean {
    if (this.usedIds.has(node.id)) return false
    this.usedIds.add(node.id)
    this.renderedNodes = [...this.renderedNodes, node]
    return true
  }

  /** The kind of item whose children are being declared. */
  get currentNesting(): string | undefined {
    return this.nesting.at(-1)
  }

  numberOfNestedComponents(kind: string): number {
    return this.nesting.filter((nested) => nested === kind).length
  }

  /** Runs a function that declares the children of an item, and gives them. */
  runWithNestedState(kind: string, declareChildren: () => void): readonly BuilderNode[] {
    const outer = this.renderedNodes
    this.renderedNodes = []
    this.nesting.push(kind)
    try {
      declareChildren()
      return this.renderedNodes
    } finally {
      this.nesting.pop()
      this.renderedNodes = outer
    }
  }
}
