export type Answer<Response = any> =
  { response: Response; error?: undefined } | { response?: undefined; error: unknown };

/** The body of a reply, whatever its status; a failure is handed back, not thrown. */
export async function answerOf(request: Promise<Response>): Promise<Answer> {
  try {
    return { response: await (await request).json() };
  } catch (error) {
    return { error };
  }
}
