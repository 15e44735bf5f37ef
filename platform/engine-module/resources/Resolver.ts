import type { ResolvedURI } from 'editor-kit/module'
import type { Settings } from '../editor'

type Resolve = (uri: string) => ResolvedURI | Promise<ResolvedURI>

const hasScheme = (uri: string) => /^[a-z][a-z0-9+.-]*:/i.test(uri)

/** Says where the file behind an address really lies. A host may bring a rule of its own. */
export class Resolver {
  private readonly settings: Settings
  private rules: readonly { readonly kind: 'plain' | 'async'; readonly resolve: Resolve }[] = []

  constructor(settings: Settings) {
    this.settings = settings
  }

  /** The rule that was set last counts. Taking one away leaves the other kind in force. */
  set(kind: 'plain' | 'async', resolve: Resolve | null): void {
    const others = this.rules.filter((rule) => rule.kind !== kind)
    this.rules = resolve ? [...others, { kind, resolve }] : others
  }

  /** Addresses without a scheme lie below the base path. */
  byDefault(uri: string): string {
    if (hasScheme(uri)) return uri
    const base = this.settings.get('basePath').replace(/\/*$/, '/')
    return hasScheme(base) ? new URL(uri, base).href : `${base}${uri}`
  }

  async resolve(uri: string): Promise<string> {
    const answer = await this.rules.at(-1)?.resolve(uri)
    return this.byDefault(typeof answer === 'string' ? answer : uri)
  }
}
