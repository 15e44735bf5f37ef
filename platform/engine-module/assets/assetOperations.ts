/*
 * Builds the asset part of the engine's interface on top of the registry of sources. Building it
 * also registers the provided sources and the command for drags. Calls that are answered at once
 * go through answers, while those that may take time run as tasks and report to their done
 * callback. Applying an asset first asks its source for a way of its own and falls back to the
 * engine's default.
 */
import type { AssetOperations, Attribution } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { applyAsset } from './apply/applyAsset'
import { applyToBlock } from './apply/applyToBlock'
import { assetDrops } from './assetDrops'
import { addProvidedSources } from './provided/addProvidedSources'
import { baseOfFile, type ContentFile, readContentFile } from './sources/contentFile'
import { hostApply, hostSource } from './sources/hostSource'
import { LocalSource } from './sources/LocalSource'

/** The registry of assets, and what becomes of those that are put into the design. */
export function assetOperations(engine: Engine): AssetOperations {
  const { answers, assets: sources, blocks, commands, resources, tasks } = engine
  addProvidedSources(engine, sources)
  commands.add({ 'ozm/inputs/drag': assetDrops(engine) })

  // The source is filled before it is registered, so whoever finds it there finds all of its
  // assets.
  const addContent = ({ id, assets }: ContentFile): string => {
    const source = new LocalSource(id)
    for (const asset of assets) source.add(asset)
    sources.add(id, source)
    return id
  }
  // Credits and licence are optional for a source; the caller still gets a record with both
  // fields.
  const known = (attribution: Attribution | undefined): Attribution => attribution ?? { name: '', url: '' }

  return {
    ...answers.results({
      addAssetSource: (id, find, fetch, ...others) => sources.add(id, hostSource([id, find, fetch, ...others])),
      addLocalAssetSource: (id, mimeTypes, apply, toBlock) => {
        const own = hostApply(apply, toBlock)
        sources.add(id, new LocalSource(id, own.apply, own.applyToBlock, mimeTypes))
      },
      addLocalAssetSourceFromJSONString: (text, base, matcher) => addContent(readContentFile(text, base, matcher)),
      removeAssetSource: (id) => sources.remove(id),
      getAssetSourceCredits: (id) => known(sources.need(id).credits?.()),
      getAssetSourceLicense: (id) => known(sources.need(id).license?.()),
      // Adding and removing are optional, too: a source without them ignores the call, whereas an
      // id has to pass need first.
      addAssetToSource: (id, asset) => sources.need(id).add?.(asset),
      removeAssetFromSource: (id, assetId) => sources.need(id).remove?.(assetId),
      assetSourceContentsChanged: (id) => sources.announceUpdate(id),
    }),
    ...answers.resultLists({ getAssetSourceSupportedMimeTypes: (id) => sources.need(id).mimeTypes?.() ?? [] }),
    ...answers.lists({ findAllAssetSources: () => sources.ids() }),
    addLocalAssetSourceFromJSONURI: (uri, matcher, done) =>
      tasks.start('addLocalAssetSourceFromJSONURI', done, async (signal) => {
        // The base for the file's own URIs comes from the resolved address, not from the URI that
        // was passed in.
        const address = await resources.resolver.resolve(uri)
        const text = new TextDecoder().decode(await resources.read(uri))
        // A task cancelled during the reading must not register a source any more.
        signal.throwIfAborted()
        return addContent(readContentFile(text, baseOfFile(address), matcher))
      }),

    findAssetSourceAssets: (id, query, done) =>
      tasks.start('findAssetSourceAssets', done, () => sources.need(id).find(query)),
    fetchAssetSourceAsset: (id, assetId, { locale }, done) =>
      tasks.start('fetchAssetSourceAsset', done, () => sources.need(id).fetch(assetId, locale)),
    getAssetSourceGroups: (id, done) =>
      tasks.start('getAssetSourceGroups', done, async () =>
        answers.list('getAssetSourceGroups', await sources.need(id).groups()),
      ),

    applyAssetSourceAsset: (id, asset, placement, done) =>
      tasks.start('applyAssetSourceAsset', done, (signal) => {
        // A source that applies assets itself gets neither the placement nor the signal, and its
        // answer becomes the result of the task. The function is called apart from its source, so
        // it cannot rely on this.
        const { apply } = sources.need(id)
        return apply ? apply(asset) : applyAsset(engine, asset, placement, signal)
      }),
    applyAssetSourceAssetToBlock: (id, asset, block, done) =>
      tasks.start('applyAssetSourceAssetToBlock', done, async () => {
        // The source's own function receives the bare id; only the default looks up the block, and
        // so only there need is asked for it.
        const own = sources.need(id).applyToBlock
        if (own) await own(asset, block)
        else applyToBlock(engine, asset, blocks.need(block))
      }),
    applyAssetSourceProperty: (id, asset, property, done) =>
      tasks.start('applyAssetSourceProperty', done, async () => {
        // For a source without this method the task ends successfully and changes nothing.
        await sources.need(id).applyProperty?.(asset, property)
      }),
    // The two defaults take no source id, so they also serve assets that belong to no source, and
    // a host's own apply function can be built on them.
    defaultApplyAsset: (asset, placement, done) =>
      tasks.start('defaultApplyAsset', done, (signal) => applyAsset(engine, asset, placement, signal)),
    defaultApplyAssetToBlock: (asset, block, done) =>
      tasks.start('defaultApplyAssetToBlock', done, () => applyToBlock(engine, asset, blocks.need(block))),
  }
}
