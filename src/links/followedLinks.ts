export type FollowedLink = { text: string; isOfSamePerson: () => boolean; isOver: boolean };

export const followedLinks: {
  /** The one that was followed last. */
  newest?: FollowedLink;
  forNextPerson?: FollowedLink;
} = {};

/** For a guest who signs in to see something, or somebody who takes another account for it. */
export function keepForNextPerson(text: string) {
  const link = { text, isOfSamePerson: () => false, isOver: true };
  followedLinks.newest = followedLinks.forNextPerson = link;
}
