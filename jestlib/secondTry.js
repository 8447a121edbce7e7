// The first test of a file also loads its screens, which takes longer than it may on a machine that is busy with others.
jest.retryTimes(1);
