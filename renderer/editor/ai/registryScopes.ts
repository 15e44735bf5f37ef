import type { BlockCallbacks, CallbacksRegistry } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderFunction } from 'editor-kit/ui/stores'

/** What the AI plugins of one editor share. They look for it at the window, which holds several editors. */
export interface RegistryScope {
  /** By their keys at the window. */
  readonly registries: Map<string, unknown>
  readonly callbacks: Map<BlockId, BlockCallbacks>
}

const scopedKeys = ['__zelvan_action_registry__', '__zelvan_provider_registry__', '__zelvan_ai_prompt_image_entries__']
const callbacksKey = '__zelvan_callbacks_registry__'

const newScope = (): RegistryScope => ({ registries: new Map(), callbacks: new Map() })

/** Of the components that are being drawn, the innermost last. */
const drawing: RegistryScope[] = []
let starting: RegistryScope | undefined
let shown: RegistryScope | undefined
const ofWindow = newScope()
const currentScope = () => drawing.at(-1) ?? starting ?? shown ?? ofWindow

/** Which editors generate for a block, the first to begin first: editors number their blocks alike. */
const claims = new Map<BlockId, RegistryScope[]>()

export function createRegistryScope(): RegistryScope {
  scopeAiRegistries()
  return newScope()
}

/** Clicks and keys belong to the editor on screen. */
export function showRegistryScope(scope: RegistryScope): void {
  shown = scope
}
export function hideRegistryScope(scope: RegistryScope): void {
  if (shown === scope) shown = undefined
}

let lastStart: Promise<unknown> = Promise.resolve()

/** Lets plugins start in a scope, those of one editor after those of another. */
export function runInRegistryScope<Result>(scope: RegistryScope, start: () => Promise<Result>): Promise<Result> {
  const started = lastStart.then(async () => {
    starting = scope
    try {
      return await start()
    } finally {
      starting = undefined
    }
  })
  lastStart = started.catch(() => {})
  return started
}

/** What is registered meanwhile is drawn in the scope, whichever editor is on screen. */
export async function scopeUiRegistrations<Result>(
  ui: TrelvoEditorSDK['ui'],
  scope: RegistryScope,
  register: () => Promise<Result>,
): Promise<Result> {
  const { registerComponent, registerPanel } = ui
  const registerInEditor = registerComponent.bind(ui)
  const registerPanelInEditor = registerPanel.bind(ui)
  const inScope =
    <Payload>(render: BuilderRenderFunction<Payload>): BuilderRenderFunction<Payload> =>
    (context) => {
      drawing.push(scope)
      try {
        render(context)
      } finally {
        drawing.pop()
      }
    }
  ui.registerComponent = (ids, render) => registerInEditor(ids, inScope(render))
  ui.registerPanel = (id, render) => registerPanelInEditor(id, inScope(render))
  try {
    return await register()
  } finally {
    Object.assign(ui, { registerComponent, registerPanel })
  }
}

/** What is to be done with a result finds the editor that asked for it, though another one is on screen by then. */
export function claimBlocks(scope: RegistryScope, blocks: readonly BlockId[]): () => void {
  for (const block of blocks) claims.set(block, [...(claims.get(block) ?? []), scope])
  return () => {
    for (const block of blocks) endClaim(block, scope)
  }
}

function endClaim(block: BlockId, scope: RegistryScope): void {
  const claimants = claims.get(block) ?? []
  const index = claimants.indexOf(scope)
  if (index < 0) return
  if (claimants.length === 1) claims.delete(block)
  else claims.set(block, claimants.toSpliced(index, 1))
}

const callbacksRegistry: Pick<CallbacksRegistry, 'register' | 'get'> = {
  register(block, callbacks) {
    const claimant = callbacks.applyCallbacks && claims.get(block)?.[0]
    if (claimant) endClaim(block, claimant)
    const scope = claimant ?? currentScope()
    scope.callbacks.set(block, { ...scope.callbacks.get(block), ...callbacks })
  },
  get: (block) => currentScope().callbacks.get(block) ?? {},
}

/** Made outside of any function: the build may move one's code into its caller's, and the window would keep the first editor for good. */
const atWindow: PropertyDescriptorMap = {
  ...Object.fromEntries(
    scopedKeys.map((key) => [
      key,
      {
        configurable: true,
        get: () => currentScope().registries.get(key),
        set: (registry: unknown) => currentScope().registries.set(key, registry),
      },
    ]),
  ),
  [callbacksKey]: { configurable: true, get: () => callbacksRegistry, set() {} },
}

function scopeAiRegistries(): void {
  if (!Object.getOwnPropertyDescriptor(globalThis, callbacksKey)?.get) Object.defineProperties(globalThis, atWindow)
}
