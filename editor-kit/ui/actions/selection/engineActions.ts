import type { ActionFunction, BlockId } from 'editor-kit/module'
import type { ActionHost } from './ActionHost'
import { placeBeside } from './placeBeside'

const directions = ['Up', 'Down', 'Left', 'Right']
const turns = ['CW', 'CCW']

/** Actions that every engine brings along and that leave no undo step, by the event that makes one. */
const unrecorded: Readonly<Record<string, readonly string[]>> = {
  'action.image.crop': directions.map((direction) => `crop.nudge${direction}`),
  'action.block.rotate': turns.map((turn) => `selection.rotate${turn}`),
}

/** The engine's own actions as a person runs them: what they change can be undone. */
export function engineActions(host: ActionHost): Readonly<Record<string, ActionFunction>> {
  const { actions } = host.engine
  const recorded = Object.entries(unrecorded).flatMap(([event, ids]) =>
    ids
      .flatMap((id) => [id, `${id}Extended`])
      .flatMap((id) => {
        const run = actions.get(id)
        if (!run) return []
        const record: ActionFunction = (...given) => {
          const result = run(...given)
          host.emit(event)
          return result
        }
        return [[id, record] as const]
      }),
  )
  return { ...Object.fromEntries(recorded), ...clipboardActions(host) }
}

/** Copies come to lie beside what they were made of, with every paste a little farther. */
function clipboardActions({ emit, engine }: ActionHost): Readonly<Record<string, ActionFunction>> {
  const { actions, block, scene } = engine
  const [copyBlocks, pasteBlocks] = [actions.get('copy'), actions.get('paste')]
  if (!copyBlocks || !pasteBlocks) return {}
  let copiedFrom: BlockId | null = null
  const pastes = new Map<BlockId, number>()

  const copy = async () => {
    const page = scene.getCurrentPage()
    const isCopied = await copyBlocks()
    if (isCopied) {
      copiedFrom = page
      pastes.clear()
    }
    return isCopied
  }
  return {
    copy,
    cut: async () => (await copy()) && actions.run('selection.delete'),
    async paste() {
      const page = scene.getCurrentPage()
      if (page === null || !(await pasteBlocks())) return false
      const steps = pastes.get(page) ?? (page === copiedFrom ? 1 : 0)
      pastes.set(page, steps + 1)
      for (const pasted of block.findAllSelected())
        if (block.getType(pasted) !== '//zv.zelvan.ozm/page') placeBeside(engine, pasted, steps)
      emit('action.block.paste')
      return true
    },
  }
}
