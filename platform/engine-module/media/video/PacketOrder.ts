import type { Packet } from '../medium/Medium'

/** One picture of a video, and where it stands. */
export interface Picture {
  readonly packet: Packet
  /** In the order of decoding. */
  readonly index: number
  /** In the order in which pictures are seen. */
  readonly place: number
}

/** Timestamps are rounded, and so are the times at which pictures are asked for: microseconds by which they may differ. */
const tolerance = 1000

/** The packets of a video in both of their orders. */
export class PacketOrder {
  private readonly seen: readonly number[]
  /** Where each packet stands in `seen`. */
  private readonly places: Uint32Array

  /** In the order of decoding. */
  constructor(readonly packets: readonly Packet[]) {
    this.seen = packets.map((_, index) => index).sort((a, b) => packets[a]!.timestamp - packets[b]!.timestamp)
    this.places = new Uint32Array(packets.length)
    for (const [place, index] of this.seen.entries()) this.places[index] = place
  }

  /** The picture that is seen at a time in seconds. */
  at(time: number): Picture {
    const wanted = time * 1e6 + tolerance
    let [low, high] = [0, this.seen.length - 1]
    while (low < high) {
      const middle = Math.ceil((low + high) / 2)
      if (this.packets[this.seen[middle]!]!.timestamp <= wanted) low = middle
      else high = middle - 1
    }
    return this.picture(this.seen[low]!)
  }

  /** The picture with which decoding has to begin, to get to another one. */
  keyBefore({ index }: Picture): Picture {
    let key = index
    while (key > 0 && !this.packets[key]!.isKey) key--
    return this.picture(key)
  }

  private picture(index: number): Picture {
    return { packet: this.packets[index]!, index, place: this.places[index]! }
  }
}
