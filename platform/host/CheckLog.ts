/** What came in that the host answers to nobody but checks. */
export class CheckLog {
  private entries: { readonly name: string; readonly value: unknown }[] = []

  add(name: string, value: unknown): void {
    this.entries.push({ name, value })
    if (this.entries.length > mostEntries) this.entries = this.entries.slice(-mostEntries / 2)
  }

  all(): readonly { readonly name: string; readonly value: unknown }[] {
    return this.entries
  }
}

const mostEntries = 10_000
