/** In the browser each `Pressable` asks for itself, when its click arrives. */
export const pressGuard = {};
