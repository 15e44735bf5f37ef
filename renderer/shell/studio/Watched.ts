import { tellAll } from 'basics/lists'
import { useSyncExternalStore } from 'react'

/** A value of the window that views follow: they render again when it is replaced, and only then. */
export class Watched<Value> {
  private readonly followers = new Set<() => void>()

  constructor(private value: Value) {}

  get current(): Value {
    return this.value
  }

  set(next: Value): void {
    if (Object.is(next, this.value)) return
    this.value = next
    tellAll(this.followers)
  }

  readonly follow = (follower: () => void): (() => void) => {
    this.followers.add(follower)
    return () => this.followers.delete(follower)
  }
}

export const useWatched = <Value>(watched: Watched<Value>): Value =>
  useSyncExternalStore(watched.follow, () => watched.current)

/** Follows one part of the value. The part must keep its identity while it is the same. */
export const useWatchedPart = <Value, Part>(watched: Watched<Value>, part: (value: Value) => Part): Part =>
  useSyncExternalStore(watched.follow, () => part(watched.current))
