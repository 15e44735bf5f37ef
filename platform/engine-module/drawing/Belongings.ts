/** Drawing objects that belong to one piece of work: the library deletes none by itself. */
export class Belongings {
  private readonly things: { delete(): void }[] = []

  readonly own = <Thing extends { delete(): void }>(thing: Thing): Thing => {
    this.things.push(thing)
    return thing
  }

  delete(): void {
    for (const thing of this.things.splice(0).reverse()) thing.delete()
  }
}
