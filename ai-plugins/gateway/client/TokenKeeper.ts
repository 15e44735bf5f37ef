interface Token {
  readonly text: string
  readonly expires: number
}

/** Asks for a token when one is needed, and only once for all who need it meanwhile. */
export class TokenKeeper {
  private kept: Token | undefined
  private requested: Promise<Token> | undefined

  constructor(
    private readonly getToken: () => Promise<string>,
    private readonly lifetimeMs: number,
  ) {}

  async token(): Promise<Token> {
    if (this.kept && Date.now() < this.kept.expires) return this.kept
    this.requested ??= this.request().finally(() => {
      this.requested = undefined
    })
    return this.requested
  }

  /** Forgets a token that was refused, but not one that has taken its place meanwhile. */
  drop(token: Token): void {
    if (this.kept === token) this.kept = undefined
  }

  private async request(): Promise<Token> {
    const text = await this.getToken()
    this.kept = { text, expires: Date.now() + this.lifetimeMs }
    return this.kept
  }
}
