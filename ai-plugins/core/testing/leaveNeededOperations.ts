import type { TrelvoEngine } from 'editor-kit/engine'

/** Takes from an engine what not every engine has. To be called before AI is at work in it. */
export function leaveNeededOperations({ block }: TrelvoEngine): void {
  const { engine } = block as unknown as { readonly engine: Record<string, unknown> }
  for (const name of ['createStandIns', 'getStandIn', 'addUndoStepOf', 'forgetChanges', 'forgetBlocks'])
    engine[name] = undefined
}
