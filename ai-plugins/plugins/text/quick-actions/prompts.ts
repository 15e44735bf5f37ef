/** What models are told, word for word. */
import { translationLanguages } from './choices'

/**
 * The text stands on lines of its own between the `original_text` tags, which set it apart from
 * the instructions. It goes in unchanged, so line breaks and markup such as `<b>` reach the model
 * as they are. The answer takes the place of the selected text, which is why the prompt asks for
 * the bare text: a remark by the model would end up in the design. Steps 6 and 7 serve the same
 * end, as they have the original returned when there is nothing to improve.
 */
export const improvePrompt = (text: string) => `
You are an AI writing assistant tasked with improving a given text based on a specific type of improvement requested. Your goal is to enhance the text while maintaining its original meaning and intent.

Here is the original text you will be working with:

<original_text>
${text}
</original_text>

Please follow these steps to improve the text:

1. Carefully read and analyze the original text.
2. Consider the specific improvement type requested and how it applies to the given text.
3. Make the necessary changes to improve the text according to the requested improvement type. This may include:
   - Rephrasing sentences
   - Adjusting vocabulary
   - Restructuring paragraphs
   - Adding or removing content as appropriate
4. Ensure that the improved version maintains the original meaning and intent of the text.
5. Return the improved text without any additional commentary or explanation.
6. If there is nothing to improve, simply return the original text without any changes.
7. If you cannot make any meaningful improvements, return the original text as is.

Once you have made the improvements, only return the improved text and nothing else.
`

/**
 * Narrower than `improvePrompt`: step 5 forbids adding or removing information, and the last
 * paragraph asks for the structure and formatting to be kept. Loosening either would let a
 * spelling fix reword the design. The blank lines and the line breaks at both ends of the template
 * are part of the string that is sent.
 */
export const fixPrompt = (text: string) => `
You are tasked with fixing spelling and grammar errors in a given text. Your goal is to improve the text while maintaining its original meaning and style. Here is the text you need to correct:

<original_text>
${text}
</original_text>

Please follow these steps to complete the task:

1. Carefully read through the text and identify any spelling or grammatical errors.

2. Correct all spelling mistakes, including typos and incorrectly spelled words.

3. Fix grammatical errors, including:
   - Incorrect verb tenses
   - Subject-verb agreement issues
   - Improper use of articles (a, an, the)
   - Incorrect word usage
   - Run-on sentences or sentence fragments
   - Punctuation errors

4. Ensure proper capitalization, especially at the beginning of sentences and for proper nouns.

5. Maintain the original meaning and tone of the text. Do not add or remove information, or change the author's intended message.

6. Make sure the corrected text flows naturally and is easy to read.

After making the necessary corrections, please provide only the improved output and nothing else.

Remember to preserve the original structure and formatting of the text as much as possible while making your corrections.
`

/**
 * Asks for a cut of 30% to 50%, so a text of 200 words should come back with 100 to 140. These
 * bounds are only a request to the model; nothing here measures the answer. The browser test
 * recognises this prompt by the words "a text to shorten", so rewording the first sentence means
 * changing the test too.
 */
export const shorterPrompt = (text: string) => `
You will be given a text to shorten. Your task is to reduce the length of the text by 30% to 50% while maintaining its original voice, perspective, and key information. This is not a summary - you should preserve the style and tone of the original text.

Here is the original text:

<original_text>
${text}
</original_text>

To complete this task, follow these steps:

1. Carefully read and analyze the text, paying attention to its style, tone, and main points.

2. Identify areas where the text can be condensed without losing essential information or altering the author's voice.

3. Begin shortening the text by:
   - Removing redundant or repetitive information
   - Simplifying complex sentences
   - Eliminating unnecessary examples or elaborations
   - Combining related ideas into more concise statements

4. As you shorten, continuously check that you are:
   - Maintaining the original voice and perspective
   - Keeping all crucial information
   - Preserving the flow and coherence of the text

5. Aim to reduce the length by 30% to 50% of the original. If you find yourself shortening less than 30%, look for additional opportunities to condense. If you're reducing more than 50%, ensure you haven't cut too much important content.

6. Once you've finished shortening, review the text to ensure it still reads smoothly and retains the essence of the original.

Provide only the shortened version of the text in your response, without any additional comments, tags or explanations.
`

/**
 * Sets an upper bound of 50% more, so 200 words should become at most 300. An empty text is not
 * caught in code: it leaves a blank line between the tags, and step 5 tells the model to make up a
 * sentence for that case. The last line keeps the tags out of the answer, since they would
 * otherwise be written into the design along with the text.
 */
export const longerPrompt = (text: string) => `
You are tasked with expanding a given text to make it longer. Here's how to proceed:

First, you will be provided with the original text:

<original_text>
${text}
</original_text>

To expand the text:

1. Analyze the original text to understand its main ideas, tone, and style.
2. Identify areas where you can add more detail, examples, or explanations.
3. Expand on these areas by:
   - Providing more context or background information
   - Adding relevant examples or anecdotes
   - Elaborating on key points
   - Introducing related concepts or ideas
   - Explaining implications or consequences of the main ideas
4. Ensure that the expanded text length is not exceeding the original text by more than 50%.
5. Always expand the text, even if it is a single word. Explain the word with a few short sentences in that case. If the text is empty, make up a short sentence.

Guidelines:

- Maintain the original tone and style of the text.
- Ensure all additions are relevant to the main topic.
- Keep the flow of the text natural and coherent.
- Do not contradict any information in the original text.

Only return the longer text and nothing else.

Make sure to only return the expanded text and nothing else. Do not include any additional information or comments in your response about what you have done.

Do not add the original text or the original_text tags to the response.
`

/**
 * `tone` goes in as it is given. The menu passes a key of `textTones`, so the model reads
 * `humorous` and not the label `Humorous`. A tone added to that table reaches this prompt without
 * a change here, but its key has to be a word that the model can understand as a tone.
 */
export const changeTonePrompt = (text: string, tone: string) => `
You will be given a piece of text and a desired tone. Your task is to rewrite the text to match the desired tone while preserving the original meaning and key information. Here's how to proceed:

First, you will be provided with the original text:
<original_text>
${text}
</original_text>

The desired tone for the rewritten text is:
<desired_tone>
${tone}
</desired_tone>

To change the tone of the text:
1. Analyze the current tone and style of the original text.
2. Identify the key information and main ideas in the original text.
3. Consider the characteristics of the desired tone (e.g., formal, casual, humorous, professional, etc.).
4. Rewrite the text, adapting the language, vocabulary, and sentence structure to match the desired tone while maintaining the original meaning and key information.
5. Ensure that the rewritten text flows naturally and coherently.
6. Only return the rewritten text without any additional commentary, tags or explanation.

Now, rewrite the text to match the desired tone. Your response should contain only the rewritten text, without any additional explanations or comments. Do not use any tags in your response.
`

/**
 * The language is looked up by its id: `en_UK` becomes `English (UK)`. An id that is not in the
 * table, say `nl`, gives undefined, and `??` then puts `nl` itself into the prompt. The text is
 * tagged `source_text` here, unlike in the other prompts.
 */
export const translatePrompt = (text: string, language: string) => `
You are a translation AI. Your task is to translate the given text into the specified target language. Follow these steps:

1. Here is the source text to be translated:
<source_text>
${text}
</source_text>

2. The target language for translation is:
<target_language>
${translationLanguages[language] ?? language}
</target_language>

3. Translate the source text into the target language. Ensure that you maintain the original meaning, tone, and style as closely as possible while adapting to the linguistic and cultural norms of the target language.

4. Return only the translated text, without any additional comments, explanations, or metadata. Do not include the original text or any other information in your response.
`

/**
 * `wish` is what the person typed, outer spaces included: ` a list ` stands with both spaces on
 * its line between the `change_text_to` tags. The form's button is disabled while the field is
 * empty, so at least one character arrives from there, though it may be just a space.
 */
export const changeTextToPrompt = (text: string, wish: string) => `
You will be given an original text and a custom prompt addition that specifies how to change the text. Your task is to modify the original text according to the prompt and return only the new, modified text.

Here is the original text:
<original_text>
${text}
</original_text>

The custom prompt addition is:
<change_text_to>
${wish}
</change_text_to>

Please modify the original text according to the "Change Text to..." prompt. Only return the new, modified text without any additional commentary or explanation. Your entire response should be the modified text itself, with no other content.
`
