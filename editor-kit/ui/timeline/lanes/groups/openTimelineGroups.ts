/*
 * Keeps which groups are open, why they are, and which of them are still animating. Chevron
 * presses and selections both compute a new map of open groups, and withOpen derives the motion
 * from the difference to the old one. The states still and moving only mirror whether any motion
 * is left, which the rows end by reporting or a timeout of 500 ms ends for them. While a clip is
 * being edited, selections are put aside, and the last one is followed once the edit is over.
 */
import type { BlockId } from 'editor-kit/module'
import { assign, setup } from 'xstate'

/**
 * A group opened by chevron stays until it is pressed again or the scene changes. One opened for a
 * selection closes when the selection leaves it.
 */
type Reason = 'chevron' | 'selection'

interface Selected {
  readonly selection: readonly BlockId[]
  /** The groups that enclose any of it. */
  readonly around: ReadonlySet<BlockId>
}

interface OpenGroups {
  /** Keeps its identity while the same groups are open. */
  readonly open: ReadonlyMap<BlockId, Reason>
  /**
   * A closing group stands here although it has already left open, so whoever draws rows has to
   * look at both.
   */
  readonly motion: ReadonlyMap<BlockId, 'opening' | 'closing'>
  /** Opened for the latest selection, which is to be seen once they are open. */
  readonly revealing: ReadonlySet<BlockId>
  readonly reducedMotion: boolean
  /** A clip is being moved or trimmed: rows that came or went now would pull it from under the hand. */
  readonly editing: boolean
  /**
   * A newer selection replaces an older one, so at most one waits for the end of the edit.
   */
  readonly deferred: Selected | undefined
}

type GroupEvent =
  | { readonly type: 'chevron.pressed'; readonly group: BlockId }
  | ({ readonly type: 'selection.changed' } & Selected)
  | { readonly type: 'edit.changed'; readonly editing: boolean }
  | { readonly type: 'rows.animated'; readonly groups: readonly BlockId[] }
  | { readonly type: 'reducedMotion.changed'; readonly reducedMotion: boolean }
  | { readonly type: 'scene.changed' | 'reveal.done' }

/**
 * These maps are shared by all actors and by each reset, so they must be replaced and not changed
 * in place. A reset leaves reducedMotion and editing as they are, since neither is listed here.
 */
const nothing = { open: new Map(), motion: new Map(), revealing: new Set<never>(), deferred: undefined }

function withOpen(context: OpenGroups, open: OpenGroups['open']): Partial<OpenGroups> {
  // The same map means that nothing opened or closed, and motion that is under way goes on
  // untouched.
  if (open === context.open) return {}
  if (context.reducedMotion) return { open, motion: new Map() }
  // Starting from a copy keeps other groups moving. A group that is opened again while it closes
  // has its entry overwritten with 'opening'.
  const motion = new Map(context.motion)
  for (const group of open.keys()) if (!context.open.has(group)) motion.set(group, 'opening')
  for (const group of context.open.keys()) if (!open.has(group)) motion.set(group, 'closing')
  return { open, motion }
}

function toggled(context: OpenGroups, group: BlockId): Partial<OpenGroups> {
  const open = new Map(context.open)
  // Map.delete tells whether the group was there, so one call both closes an open group and finds
  // out that a closed one is to be opened.
  if (!open.delete(group)) open.set(group, 'chevron')
  return withOpen(context, open)
}

/** Opens the groups around what is selected, and closes those that were open for an earlier selection alone. */
function following(context: OpenGroups, { selection, around }: Selected): Partial<OpenGroups> {
  const isLeft = (group: BlockId) => !around.has(group) && !selection.includes(group)
  // With 1 open by chevron, 2 by selection and a new selection inside 3, group 1 stays, 2 is left
  // and 3 is revealed. The result is 1 and 3 open, 2 closing and 3 opening.
  const stays = [...context.open].filter(([group, reason]) => reason === 'chevron' || !isLeft(group))
  const revealing = new Set([...around].filter((group) => !context.open.has(group)))
  // Without this case each new selection would make an equal but new map, and everything that
  // depends on open would be computed again.
  const isSame = stays.length === context.open.size && revealing.size === 0
  const open = isSame
    ? context.open
    : new Map([...stays, ...[...revealing].map((group) => [group, 'selection'] as const)])
  return { ...withOpen(context, open), revealing, deferred: undefined }
}

/** Which groups on the timeline show their members as rows of their own, and which are just opening or closing. */
export const openTimelineGroups = setup({
  types: {
    context: {} as OpenGroups,
    events: {} as GroupEvent,
    input: {} as Pick<OpenGroups, 'reducedMotion'>,
  },
  delays: { GROUP_MOTION_FALLBACK: 500 },
  guards: {
    // This guard and the next are opposites, so the machine settles in one state after each event
    // instead of going back and forth.
    moving: ({ context }) => context.motion.size > 0,
    still: ({ context }) => context.motion.size === 0,
    editing: ({ context }) => context.editing,
    // Only the end of an edit with a selection waiting passes. All other edit events just store
    // the flag.
    releasesSelection: ({ context, event }) =>
      event.type === 'edit.changed' && !event.editing && context.deferred !== undefined,
  },
  actions: {
    toggle: assign(({ context, event }) => (event.type === 'chevron.pressed' ? toggled(context, event.group) : {})),
    followSelection: assign(({ context, event }) =>
      event.type === 'selection.changed' ? following(context, event) : {},
    ),
    deferSelection: assign(({ event }) =>
      event.type === 'selection.changed'
        ? { deferred: { selection: event.selection, around: event.around } satisfies Selected }
        : {},
    ),
    followDeferredSelection: assign(({ context }) => (context.deferred ? following(context, context.deferred) : {})),
    setEditing: assign(({ event }) => (event.type === 'edit.changed' ? { editing: event.editing } : {})),
    endMotionOf: assign(({ context: { motion }, event }) => {
      // When none of the named groups moves, the map keeps its identity and its readers hear of no
      // change.
      if (event.type !== 'rows.animated' || !event.groups.some((group) => motion.has(group))) return {}
      return { motion: new Map([...motion].filter(([group]) => !event.groups.includes(group))) }
    }),
    endMotion: assign({ motion: new Map() }),
    setReducedMotion: assign(({ event }) =>
      event.type === 'reducedMotion.changed' ? { reducedMotion: event.reducedMotion } : {},
    ),
    reset: assign(nothing),
    endReveal: assign({ revealing: nothing.revealing }),
  },
}).createMachine({
  id: 'openTimelineGroups',
  // The input comes after the defaults and sets reducedMotion. No edit is under way at the start.
  context: ({ input }) => ({ ...nothing, ...input, editing: false }),
  on: {
    'chevron.pressed': { actions: 'toggle' },
    'selection.changed': [{ guard: 'editing', actions: 'deferSelection' }, { actions: 'followSelection' }],
    'edit.changed': [
      { guard: 'releasesSelection', actions: ['setEditing', 'followDeferredSelection'] },
      { actions: 'setEditing' },
    ],
    'rows.animated': { actions: 'endMotionOf' },
    'reducedMotion.changed': { actions: 'setReducedMotion' },
    'scene.changed': { actions: 'reset' },
    'reveal.done': { actions: 'endReveal' },
  },
  initial: 'still',
  states: {
    still: { always: { guard: 'moving', target: 'moving' } },
    moving: {
      always: { guard: 'still', target: 'still' },
      after: { GROUP_MOTION_FALLBACK: { target: 'still', actions: 'endMotion' } },
      // Whatever adds motion gives the rows as long again to tell that they have ended it.
      on: {
        'chevron.pressed': { target: 'moving', reenter: true, actions: 'toggle' },
        'selection.changed': [
          { guard: 'editing', actions: 'deferSelection' },
          { target: 'moving', reenter: true, actions: 'followSelection' },
        ],
        'edit.changed': [
          {
            guard: 'releasesSelection',
            target: 'moving',
            reenter: true,
            actions: ['setEditing', 'followDeferredSelection'],
          },
          { actions: 'setEditing' },
        ],
      },
    },
  },
})
