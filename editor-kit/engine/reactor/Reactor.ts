import { type MethodMark, markOf } from 'editor-kit/api'
import { ArgumentMap } from './ArgumentMap'
import { Reaction } from './Reaction'
import { ReadCall } from './ReadCall'

type Method = (...args: unknown[]) => unknown

/**
 * Lets interface parts read engine state directly and hear when it changed. While a reaction tracks, marked reads of the
 * decorated API objects are recorded and cached; after engine updates each recorded read is made once more, and the
 * reactions that got another value run.
 */
export class Reactor {
  private readonly readCalls = new Set<ReadCall>()
  /** With the calls that know of them as followers. */
  private readonly reactions = new Map<Reaction, ReadonlySet<ReadCall>>()
  private readonly tracking: Reaction[] = []
  private readonly updating = new Set<Reaction>()
  /** How many marked changes were made: a cached read is fresh while the number is the one it was read at. */
  private changes = 0
  private flushes = 0
  /** Those that may have lost their last follower since the latest flush. */
  private readonly left = new Set<ReadCall>()
  private next: { readonly promise: Promise<void>; readonly resolve: () => void } | undefined

  /** @param onChange Told of every marked change as it is made. */
  constructor(
    public currentMode?: string,
    private readonly onChange = () => {},
  ) {}

  /** Resolves once the next flush has run its reactions. */
  get nextReaction(): Promise<void> {
    if (!this.next) {
      let resolve = () => {}
      const promise = new Promise<void>((done) => {
        resolve = done
      })
      this.next = { promise, resolve }
    }
    return this.next.promise
  }

  createReaction(debugName?: string): Reaction {
    return new Reaction(this, debugName)
  }

  isTracking(): boolean {
    return this.tracking.length > 0
  }

  /** Runs the function without following its reads: whoever calls it hears of changes in another way. */
  untracked<T>(run: () => T): T {
    const tracking = this.tracking.splice(0)
    try {
      return run()
    } finally {
      this.tracking.push(...tracking)
    }
  }

  /**
   * Follows the marked methods of an API object until the returned function undoes it. The wrappers of class methods lie on
   * a prototype between the object and its class: as own members, hundreds of them would slow down every call.
   */
  decorateObject(object: object): () => void {
    const members = object as Record<string, unknown>
    const prototype = Object.getPrototypeOf(object)
    const layer: Record<string, unknown> = Object.create(prototype)
    const own: [string, unknown][] = []
    const life = { ended: false }
    for (const name of methodNames(object)) {
      const method = members[name]
      const mark = markOf(method)
      if (!mark) continue
      const wrapper = this.wrap(object, method as Method, mark, life)
      if (Object.hasOwn(object, name)) {
        own.push([name, method])
        members[name] = wrapper
      } else layer[name] = wrapper
    }
    Object.setPrototypeOf(object, layer)
    return () => {
      life.ended = true
      for (const [name, method] of own) members[name] = method
      Object.setPrototypeOf(object, prototype)
    }
  }

  /** Follows a single function as if it were a marked read. */
  decorateFunction<A extends unknown[], R>(read: (...args: A) => R): (...args: A) => R {
    return this.wrap(undefined, read as Method, { type: 'getter' }, { ended: false }) as (...args: A) => R
  }

  /** Tells the reactions whose values changed. A handler that throws ends the flush there. */
  updateDirtyReactions(): void {
    this.flushes++
    for (const call of this.readCalls) {
      if (!call.changed(this.changes, this.currentMode)) continue
      call.toldIn = this.flushes
      for (const reaction of call.followers) reaction.dirty = true
    }
    for (const reaction of this.reactions.keys())
      if (reaction.dirty && !this.updating.has(reaction)) this.update(reaction)
    this.dropUnfollowedCalls()
    this.next?.resolve()
    this.next = undefined
  }

  dispose(): void {
    for (const reaction of this.reactions.keys()) reaction.dispose()
    for (const call of this.readCalls) this.drop(call)
  }

  /** @internal */
  register(reaction: Reaction): void {
    // A part subscribes a while after its render. A flush in between has dropped what it read, and may have told of changes.
    for (const call of reaction.readCalls) {
      this.readCalls.add(call)
      if (call.toldIn > reaction.trackedAfter) reaction.dirty = true
    }
    if (reaction.dirty) this.onChange()
    this.follow(reaction)
  }

  /** @internal */
  unregister(reaction: Reaction): void {
    this.leave(reaction)
    this.reactions.delete(reaction)
  }

  /** @internal */
  trackFor<T>(reaction: Reaction, run: () => T): T {
    this.tracking.push(reaction)
    try {
      return run()
    } finally {
      this.tracking.pop()
      reaction.dirty = false
      reaction.trackedAfter = this.flushes
      if (this.reactions.has(reaction)) this.follow(reaction)
      else for (const call of reaction.readCalls) this.left.add(call)
    }
  }

  private wrap(object: unknown, method: Method, mark: MethodMark, life: { readonly ended: boolean }): Method {
    if (mark.type === 'setter') {
      return (...args) => {
        if (life.ended) throw new Error('Disposed @setter proxy called')
        this.changes++
        this.onChange()
        return method.apply(object, args)
      }
    }
    const calls = new ArgumentMap<ReadCall>()
    const modes = mark.disabledInModes ?? []
    return (...args) => {
      if (life.ended) throw new Error('Disposed @getter proxy called')
      if (this.tracking.length === 0) return method.apply(object, args)
      const entry = calls.at(args)
      const read = () => method.apply(object, args)
      if (entry.value) entry.value.read = read
      else {
        entry.value = new ReadCall(read, modes, entry)
        this.readCalls.add(entry.value)
      }
      for (const reaction of this.tracking) reaction.readCalls.add(entry.value)
      return entry.value.value(this.changes)
    }
  }

  private update(reaction: Reaction): void {
    this.updating.add(reaction)
    try {
      reaction.update()
    } finally {
      reaction.dirty = false
      this.updating.delete(reaction)
    }
  }

  /** From now on it follows what it has read last. */
  private follow(reaction: Reaction): void {
    const { readCalls } = reaction
    for (const call of readCalls) call.followers.add(reaction)
    this.leave(reaction, readCalls)
    this.reactions.set(reaction, readCalls)
  }

  private leave(reaction: Reaction, kept?: ReadonlySet<ReadCall>): void {
    for (const call of this.reactions.get(reaction) ?? [])
      if (!kept?.has(call) && call.followers.delete(reaction)) this.left.add(call)
  }

  /** Looking through all calls for them would take longer than the reads of most flushes. */
  private dropUnfollowedCalls(): void {
    for (const call of this.left) if (call.followers.size === 0) this.drop(call)
    this.left.clear()
  }

  private drop(call: ReadCall): void {
    this.readCalls.delete(call)
    call.giveUpPlace()
  }
}

/** Every member name of the object and its classes. */
function methodNames(object: object): Set<string> {
  const names = new Set<string>()
  for (let holder = object; holder !== Object.prototype && holder; holder = Object.getPrototypeOf(holder)) {
    for (const name of Object.getOwnPropertyNames(holder)) names.add(name)
  }
  return names
}
