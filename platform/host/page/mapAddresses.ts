import { fontService } from 'renderer/rules'
import { mapWorkers } from './mapWorkers'
import type { PageRun } from './run'

/**
 * An ordinary browser refuses the `brisel:` scheme before any page code could answer. So wherever an address enters the browser,
 * it is replaced by one of the host's own, and read back as the product wrote it.
 */
export function mapAddresses(run: () => PageRun): void {
  const hostArea = () => `${location.origin}/${run().token}/`
  const toHost = (address: string) => {
    const outside = outsideHosts.find(([start]) => address.startsWith(start))
    const [start, area] = outside ?? /^(brisel|workspace):\/\//.exec(address) ?? []
    return start ? `${hostArea()}${area}/${address.slice(start.length)}` : address
  }

  mapFetches(toHost)
  mapSources(HTMLImageElement.prototype, toHost)
  mapSources(HTMLMediaElement.prototype, (address) => {
    const mapped = toHost(address)
    // The page's policy admits the scheme for pictures and fetches only.
    if (mapped !== address) console.error(`Media can't be played from ${address}: give the element an object address.`)
    return mapped
  })
  mapFontFaces(toHost)
  mapStyles(toHost)
  mapWorkers(hostArea)
}

/** Services whose names never resolve: the host answers for them. */
const outsideHosts = [
  [new URL('./', fontService.styleSheets).href, 'fonts'],
  [`https://${fontService.fileHost}/`, 'fonts'],
] as const

type ToHost = (address: string) => string

const fromHost = (address: string) =>
  address.replace(new RegExp(`^${location.origin}/[0-9a-f]{48}/(brisel|workspace)/`), '$1://')

const withUrls = (text: string, toHost: ToHost) =>
  text.replace(/url\(\s*(["']?)(.*?)\1\s*\)/g, (whole, quote: string, address: string) => {
    const mapped = toHost(address)
    return mapped === address ? whole : `url(${quote}${mapped}${quote})`
  })

function mapFetches(toHost: ToHost): void {
  const nativeFetch = window.fetch.bind(window)
  window.fetch = (input, init) => {
    if (!(input instanceof Request)) return nativeFetch(toHost(String(input)), init)
    const mapped = toHost(input.url)
    return nativeFetch(mapped === input.url ? input : new Request(mapped, input), init)
  }
}

function mapSources(prototype: HTMLImageElement | HTMLMediaElement, toHost: ToHost): void {
  const source = Object.getOwnPropertyDescriptor(prototype, 'src') as Required<PropertyDescriptor>
  Object.defineProperty(prototype, 'src', {
    ...source,
    get(this: HTMLElement) {
      return fromHost(source.get.call(this))
    },
    set(this: HTMLElement, address: unknown) {
      source.set.call(this, toHost(String(address)))
    },
  })
  const { getAttribute, setAttribute } = Element.prototype
  prototype.setAttribute = function (name, value) {
    setAttribute.call(this, name, /^src$/i.test(name) ? toHost(String(value)) : value)
  }
  prototype.getAttribute = function (name) {
    const value = getAttribute.call(this, name)
    return value !== null && /^src$/i.test(name) ? fromHost(value) : value
  }
}

function mapFontFaces(toHost: ToHost): void {
  window.FontFace = new Proxy(window.FontFace, {
    construct: (Native, [family, source, ...rest]) =>
      new Native(family, typeof source === 'string' ? withUrls(source, toHost) : source, ...rest),
  })
}

const styled = '[style*="brisel:"]'

/** Observers run before the browser works out styles, unless what has just come in is measured at once: it is mapped on the way in. */
function mapStyles(toHost: ToHost): void {
  const map = (element: Element) => {
    const style = element.getAttribute('style')
    if (style?.includes('brisel:')) element.setAttribute('style', withUrls(style, toHost))
  }
  const mapTree = (node: Node) => {
    if (!(node instanceof Element)) return
    map(node)
    node.querySelectorAll(styled).forEach(map)
  }
  const { appendChild, insertBefore } = Node.prototype
  Node.prototype.appendChild = function <Added extends Node>(this: Node, node: Added): Added {
    if (this.isConnected) mapTree(node)
    return appendChild.call(this, node) as Added
  }
  Node.prototype.insertBefore = function <Added extends Node>(this: Node, node: Added, next: Node | null): Added {
    if (this.isConnected) mapTree(node)
    return insertBefore.call(this, node, next) as Added
  }
  const observer = new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes) {
      if (type === 'attributes') map(target as Element)
      addedNodes.forEach(mapTree)
    }
  })
  const observe = (root: Node) =>
    observer.observe(root, { subtree: true, childList: true, attributes: true, attributeFilter: ['style'] })
  observe(document)
  // Shadow roots are not part of the tree around them.
  const { attachShadow } = Element.prototype
  Element.prototype.attachShadow = function (options) {
    const root = attachShadow.call(this, options)
    if (options.mode === 'open') observe(root)
    return root
  }
}
