import type { TrelvoEngine } from 'editor-kit/engine'
import { Separator } from 'editor-kit/ui/design-system'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  cyrb53Hash,
  normalizeEntry,
  type OrderEntry,
  type RegisteredComponent,
  type UserInterfaceStore,
} from 'editor-kit/ui/stores'
import type { Translate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'
import type { BuilderFactory, BuilderNode, BuilderRenderState, ItemColor } from './BuilderRenderState'
import type { ComponentItem, Label } from './itemProps'

export interface BuilderContext {
  /** The registered component that an area has placed. */
  readonly componentId: string
  readonly userInterfaceStore: UserInterfaceStore
  readonly createBuilder: BuilderFactory
  readonly createExperimentalBuilder: BuilderFactory
  /** The dock's own looks. */
  readonly hideLabels?: boolean
  readonly iconSize?: 'normal' | 'large'
  readonly orientation?: 'horizontal' | 'vertical'
}

type BuilderArguments = [
  state: BuilderRenderState,
  t: Translate,
  context: BuilderContext,
  engine: TrelvoEngine,
  trelvo: EditorObject,
]
export type BuilderType<Kind extends Builder = Builder> = new (...given: BuilderArguments) => Kind

/** What has been said already; a render function runs many times. */
const printedWarnings = new Set<string>()

/** The texts of labels. Looking one up takes longer than the rest of its item, and a changed language brings another lookup. */
const labels = new WeakMap<Translate, Map<string, string>>()

/** Inside these, lines lie; elsewhere things stand side by side. */
const stacks: readonly (string | undefined)[] = ['Dropdown', 'Section', 'experimental.Popover', 'experimental.Menu']

/**
 * Turns the calls of a render function into items that look as the place wants them. Each place has a kind of builder, whose methods
 * are the kinds of items that it can show.
 */
export abstract class Builder {
  protected abstract readonly _name: string

  constructor(
    protected readonly _renderState: BuilderRenderState,
    protected readonly _t: Translate,
    protected readonly _context: BuilderContext,
    protected readonly _engine: TrelvoEngine,
    protected readonly _trelvo: EditorObject,
  ) {}

  get name(): string {
    return this._name
  }

  toString(): string {
    return this._name
  }

  /** A builder of another kind that goes on where this one is. */
  as<Kind extends Builder>(type: BuilderType<Kind>): Kind {
    return new type(this._renderState, this._t, this._context, this._engine, this._trelvo)
  }

  /** Declares an item; a place that has none of its kind says so once. */
  declare(kind: string, id: string, props: object = {}): void {
    const item = (this as unknown as Record<string, ((id: string, props: object) => void) | undefined>)[kind]
    if (item) item.call(this, id, props)
    else this._printUnsupportedWarning(kind)
  }

  Separator(id: string): void {
    const orientation = stacks.includes(this._currentNesting) ? 'horizontal' : 'vertical'
    this._push({ id, type: 'Separator', focusable: false, node: <Separator orientation={orientation} /> })
  }

  /** Puts a registered component in this place. */
  Component(id: string, { componentId, payload = {}, focusable = true }: ComponentItem): void {
    const registered = this._context.userInterfaceStore.registeredComponents.get(componentId)
    const { color } = payload as { color?: unknown }
    if (registered)
      this._push({
        id,
        type: 'Component',
        focusable,
        color: color === 'accent' || color === 'danger' ? color : undefined,
        node: this._drawComponent(registered, payload),
      })
    else this._printWarning('Component/NoId', `Component with id '${id}' is not registered.`)
  }

  private _drawComponent(registered: RegisteredComponent, payload: object): ReactNode {
    if (registered.type === 'view') return <registered.component {...payload} />
    const { Host } = this._renderState
    const { createBuilder, createExperimentalBuilder } = this._context
    return (
      <Host
        builderRenderFunction={registered.render}
        createBuilder={createBuilder}
        createExperimentalBuilder={createExperimentalBuilder}
        payload={payload}
      />
    )
  }

  protected _push(node: BuilderNode): void {
    if (!this._renderState.push(node))
      this._printWarning(
        `Id/${node.id}`,
        `Id '${node.id}' was already used in this builder. Skipping this element. Please use unique ids for every UI element in a component.`,
      )
  }

  protected get _currentNesting(): string | undefined {
    return this._renderState.currentNesting
  }

  /** Every label is a key of the translations, or is shown as it stands. */
  protected _translateLabel(label: Label): string
  protected _translateLabel(label: Label | undefined): string | undefined
  protected _translateLabel(label: Label | undefined): string | undefined {
    if (label === undefined || label === null) return undefined
    const keys = typeof label === 'string' ? [label] : label
    const known = labels.get(this._t) ?? new Map<string, string>()
    labels.set(this._t, known)
    const text = known.get(keys.join('\n')) ?? this._t(keys as string[], { defaultValue: keys.at(-1) })
    known.set(keys.join('\n'), text)
    return text
  }

  protected _printWarning(key: string, message: string): void {
    const warning = `${this._context.componentId}/${this._name}/${key}`
    if (printedWarnings.has(warning)) return
    printedWarnings.add(warning)
    console.warn(message)
  }

  protected _printUnsupportedWarning(item: string): void {
    this._printWarning(
      item,
      `'${item}' is not supported in '${this._name}' yet but is used in the registered component '${this._context.componentId}'. Please remove this call.`,
    )
  }

  protected _pushChildren(kind: string, declareChildren?: () => void): readonly BuilderNode[] {
    return declareChildren ? this._renderState.runWithNestedState(kind, declareChildren) : []
  }

  /** Children given as an order: components, lines and sections. */
  _pushChildrenOrder(kind: string, entries: readonly OrderEntry[]): readonly BuilderNode[] {
    const order = entries.map(normalizeEntry)
    const hash = cyrb53Hash(order.map(({ id }) => id).join())
    return this._pushChildren(kind, () => {
      for (const [index, { id, children, ...payload }] of order.entries()) {
        const itemId = `${hash}-${id}-${index}`
        if (id === 'zv.zelvan.separator') this.declare('Separator', itemId)
        else if (id === 'zv.zelvan.section' && children) this.declare('Section', itemId, { ...payload, children })
        else this.Component(itemId, { componentId: id, payload, focusable: payload.isDisabled !== true })
      }
    })
  }

  /** Children given either way; a list hands each of them what a function would get. */
  protected _collectChildren<Given extends object>(
    kind: string,
    children: readonly OrderEntry[] | ((given: Given) => void) | undefined,
    given: Given,
  ): readonly BuilderNode[] {
    if (!children) return []
    if (typeof children === 'function') return this._pushChildren(kind, () => children(given))
    return this._pushChildrenOrder(
      kind,
      children.map((entry) => ({ ...normalizeEntry(entry), ...given })),
    )
  }

  /** Of these children only those of kinds that fit; the others are told of. */
  protected _keepKinds(children: readonly BuilderNode[], kinds: readonly string[], parent: string) {
    for (const { type } of children)
      if (!kinds.includes(type))
        this._printWarning(`unsupportedChild/${type}`, `Unsupported child type '${type}' in ${parent}`)
    return children.filter(({ type }) => kinds.includes(type))
  }
}

/** The colour that all coloured items of a group share. */
export function commonItemColor(nodes: readonly BuilderNode[]): ItemColor | undefined {
  const colors = new Set(nodes.flatMap(({ color }) => color ?? []))
  return colors.size === 1 ? [...colors][0] : undefined
}
