// On the phone, links come with their tab.
export {};
