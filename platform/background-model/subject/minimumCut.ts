import type { Plane, Region } from '../Plane'

/** How strongly each pixel holds to its neighbours on the right, below on the left, below, and below on the right. */
export type Bonds = readonly [Float32Array, Float32Array, Float32Array, Float32Array]

/**
 * Parts a picture in two where it costs the least. `pull` says how much each pixel wants to be inside (above 0) or outside (below),
 * and every bond between the two parts has to be paid for.
 */
export function minimumCut(size: Plane<unknown>, pull: Float32Array, bonds: Bonds): Region {
  const trees = new Trees(size, pull, bonds)
  trees.grow()
  return trees.inside()
}

// What a pixel's way to its tree's root begins with, beside the ways 0 to 7 to neighbours.
const isFree = -1
const isRoot = 8
const isCutOff = 9

/** Ways 0 to 3 lead to later pixels, 4 to 7 back to earlier ones. */
const back = (way: number): number => (way + 4) & 7

/**
 * Two trees of pixels, one from those that want to be inside and one from those that want to be outside, grow towards each other.
 * Where they meet, as much flows through as the way bears; what that cuts off looks for a new place in its tree. In the end nothing
 * flows any more, and the trees are the parts (Boykov and Kolmogorov, 2004).
 */
class Trees {
  private readonly count: number
  private readonly steps: readonly number[]
  /** What each of a pixel's eight ways still bears. */
  private readonly room: Float32Array
  /** What each pixel still wants to send (above 0) or to take. */
  private readonly rest: Float32Array
  private readonly parent: Int8Array
  private readonly isOutside: Uint8Array
  private readonly depth: Int32Array
  /** When a pixel was last known to hang on its root. */
  private readonly seen: Int32Array
  private now = 0
  private cutOff: number[] = []

  private readonly queue: Int32Array
  private readonly isQueued: Uint8Array
  private first = 0
  private end = 0

  constructor(
    private readonly size: Plane<unknown>,
    pull: Float32Array,
    bonds: Bonds,
  ) {
    const { width, height } = size
    this.count = width * height
    this.steps = [1, width - 1, width, width + 1, -1, 1 - width, -width, -width - 1]
    this.room = new Float32Array(this.count * 8)
    this.rest = Float32Array.from(pull)
    this.parent = new Int8Array(this.count).fill(isFree)
    this.isOutside = new Uint8Array(this.count)
    this.depth = new Int32Array(this.count)
    this.seen = new Int32Array(this.count)
    this.queue = new Int32Array(this.count + 1)
    this.isQueued = new Uint8Array(this.count)
    for (let index = 0; index < this.count; index++) {
      const column = index % width
      for (let way = 0; way < 4; way++) {
        const other = index + this.steps[way]!
        if (other >= this.count || (way === 1 ? column === 0 : way !== 2 && column === width - 1)) continue
        const bond = bonds[way]![index]!
        this.room[index * 8 + way] = bond
        this.room[other * 8 + back(way)] = bond
      }
      if (pull[index] === 0) continue
      this.isOutside[index] = pull[index]! < 0 ? 1 : 0
      this.parent[index] = isRoot
      this.depth[index] = 1
      this.enqueue(index)
    }
  }

  inside(): Region {
    const { width, height } = this.size
    return {
      width,
      height,
      values: this.isOutside.map((isOutside, index) => Number(this.parent[index] !== isFree && !isOutside)),
    }
  }

  grow(): void {
    const { parent, isOutside, steps } = this
    while (this.first !== this.end) {
      const index = this.queue[this.first]!
      this.first = this.first === this.count ? 0 : this.first + 1
      this.isQueued[index] = 0
      for (let way = 0; way < 8 && parent[index] !== isFree; way++) {
        const other = index + steps[way]!
        // Everything flows from the inside to the outside, so the outer tree grows against the stream.
        if (!(isOutside[index] ? this.room[other * 8 + back(way)] : this.room[index * 8 + way])) continue
        if (parent[other] === isFree) {
          isOutside[other] = isOutside[index]!
          parent[other] = back(way)
          this.seen[other] = this.seen[index]!
          this.depth[other] = this.depth[index]! + 1
          this.enqueue(other)
        } else if (isOutside[other] !== isOutside[index]) {
          if (isOutside[index]) this.flow(other, back(way))
          else this.flow(index, way)
          this.adoptAll()
          // The same way may bear more.
          way--
        }
      }
    }
  }

  private enqueue(index: number): void {
    if (this.isQueued[index]) return
    this.isQueued[index] = 1
    this.queue[this.end] = index
    this.end = this.end === this.count ? 0 : this.end + 1
  }

  /** Sends as much as possible from the root of `from`, over the way between the trees, to the other root. */
  private flow(from: number, way: number): void {
    const { parent, room, rest, steps } = this
    const to = from + steps[way]!
    let most = room[from * 8 + way]!
    let source = from
    for (; parent[source] !== isRoot; source = this.above(source))
      most = Math.min(most, room[this.above(source) * 8 + back(parent[source]!)]!)
    let drain = to
    for (; parent[drain] !== isRoot; drain = this.above(drain)) most = Math.min(most, room[drain * 8 + parent[drain]!]!)
    most = Math.min(most, rest[source]!, -rest[drain]!)

    const send = (index: number, along: number) => {
      room[index * 8 + along]! -= most
      room[(index + steps[along]!) * 8 + back(along)]! += most
      return room[index * 8 + along]! > 0
    }
    send(from, way)
    for (let index = from; index !== source; ) {
      const above = this.above(index)
      if (!send(above, back(parent[index]!))) this.cut(index)
      index = above
    }
    for (let index = to; index !== drain; ) {
      const above = this.above(index)
      if (!send(index, parent[index]!)) this.cut(index)
      index = above
    }
    rest[source]! -= most
    if (rest[source]! <= 0) this.cut(source)
    rest[drain]! += most
    if (rest[drain]! >= 0) this.cut(drain)
  }

  /** The next pixel on the way to the root. */
  private above(index: number): number {
    return index + this.steps[this.parent[index]!]!
  }

  private cut(index: number): void {
    this.parent[index] = isCutOff
    this.cutOff.push(index)
  }

  private adoptAll(): void {
    this.now++
    while (this.cutOff.length > 0) {
      const waiting = this.cutOff
      this.cutOff = []
      for (const index of waiting) this.adopt(index)
    }
  }

  /**
   * Finds a new parent for what has been cut off, the one nearest to the root. Without any the pixel is free, and its children are
   * cut off.
   */
  private adopt(index: number): void {
    const { parent, isOutside, room, steps } = this
    const isKin = (other: number) => parent[other] !== isFree && isOutside[other] === isOutside[index]
    let nearest = Number.POSITIVE_INFINITY
    let best = isFree
    for (let way = 0; way < 8; way++) {
      const other = index + steps[way]!
      if (!(isOutside[index] ? room[index * 8 + way] : room[other * 8 + back(way)]) || !isKin(other)) continue
      const depth = this.depthOf(other)
      if (depth < nearest) [nearest, best] = [depth, way]
    }
    parent[index] = best
    if (best !== isFree) {
      this.seen[index] = this.now
      this.depth[index] = nearest + 1
      return
    }
    for (let way = 0; way < 8; way++) {
      const other = index + steps[way]!
      if (!(room[index * 8 + way] || room[other * 8 + back(way)]) || !isKin(other)) continue
      this.enqueue(other)
      if (parent[other] === back(way)) this.cut(other)
    }
  }

  /** How many steps it is to the root; endless where the way there has been cut. */
  private depthOf(start: number): number {
    const { parent, seen, depth, now } = this
    let length = 0
    let index = start
    for (; seen[index] !== now && parent[index] !== isRoot; index = this.above(index)) {
      if (parent[index] === isCutOff || parent[index] === isFree) return Number.POSITIVE_INFINITY
      length++
    }
    length += parent[index] === isRoot ? 1 : depth[index]!
    // Whoever asks next on the same way has the answer.
    let left = length
    for (let each = start; seen[each] !== now; each = this.above(each)) {
      seen[each] = now
      depth[each] = left--
      if (parent[each] === isRoot) break
    }
    return length
  }
}
