export type FollowedLink = {
  text: string;
  isOfSamePerson: () => boolean;
  isOver: boolean;
  /** Whoever signs in next is led there. */
  isForNextPerson?: boolean;
};

export const followedLinks: {
  /** The one that was followed last. */
  newest?: FollowedLink;
} = {};

/** For a guest who signs in to see something, or somebody who takes another account for it. */
export function keepForNextPerson(text: string) {
  const isOfSamePerson = () => false;
  followedLinks.newest = { text, isOfSamePerson, isOver: true, isForNextPerson: true };
}
